/*
 * Names a portrait's side; Outside is the default value.
 */
namespace Pelorin.Overworld.Dialogues.Enums;

public enum SpeakerPosition
{
    Outside,
    Left,
    Right,
}
