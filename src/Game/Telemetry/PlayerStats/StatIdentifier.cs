namespace Vostrel.Services.PlayerStats;

/// <summary>One thing that is counted.</summary>
public sealed record StatIdentifier(StatAction Action, StatTarget Target, int Id)
{
    public override string ToString() => $"{Action}_{Target}_{Id}";
}
