/*
 * Grades how hard a level is; LevelOrder wants a replay level for each value.
 */
namespace Pelorin.PelorinConfig;

public enum DifficultyEnum
{
    Normal = 0,
    Difficult = 1,
    VeryDifficult = 2,
}
