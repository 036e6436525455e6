namespace Vostrel.Core.Stats;

/// <summary>What players are to the makers of the game.</summary>
public static class BaseRoles
{
    public const int User = 0;
    public const int Intern = 1;
    public const int Tester = 2;
    public const int Beta1 = 3;
    public const int Beta2 = 4;
    public const int Beta3 = 5;
}
