/*
 * Selects which value of a bus a mixer parameter reads and writes.
 */
namespace Vostrel.Engine.Sound;

public enum BusSetting
{
    Volume,
    LowPass,
}
