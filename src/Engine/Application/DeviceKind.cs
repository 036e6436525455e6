/*
 * Names kinds of machines; Unknown comes first and so is the default value.
 */
namespace Vostrel.Engine.Application;

public enum DeviceKind
{
    Unknown,
    Handheld,
    Console,
    Desktop,
}
