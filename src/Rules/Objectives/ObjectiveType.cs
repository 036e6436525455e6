/*
 * Decides how ObjectiveProgress reads an objective's text and what it counts.
 */
namespace Pelorin.BubbleMinigame.Rules;

public enum ObjectiveType
{
    Highscore = 0,
    Bubble = 1,
    Carpet = 2,
    Icon = 3,
    SoapBubble = 4,
}
