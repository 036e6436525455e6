/*
 * The values index HandPictures in Arm, so both orders must match: Fist is 2, "hand-fist".
 */
namespace Pelorin.Overworld;

internal enum HandShape
{
    Relaxed,
    Open,
    Fist,
    Pointing,
}
