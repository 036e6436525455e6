/*
 * Cast to int, the values pick X or Y of a vector, so their order matters.
 */
namespace Vostrel.Engine.Interface;

public enum Axis
{
    Horizontal,
    Vertical,
}
