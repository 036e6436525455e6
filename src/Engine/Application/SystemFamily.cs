/*
 * Names the systems that Device tells apart; Other, the default, covers the rest.
 */
namespace Vostrel.Engine.Application;

public enum SystemFamily
{
    Other,
    MacOS,
    Windows,
    Linux,
}
