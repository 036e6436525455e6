namespace Pelorin;

/// <summary>The two films at the beginning, which much waits for.</summary>
public sealed partial class PlayerAccountService
{
    public bool GetFirstVideoPlayed() => GenericGet("FirstVideoPlayed", false);

    public void SetFirstVideoPlayed(bool played) => GenericSet("FirstVideoPlayed", played, save: false);

    public bool GetSecondVideoPlayed() => GenericGet("SecondVideoPlayed", false);

    public void SetSecondVideoPlayed(bool played) => GenericSet("SecondVideoPlayed", played, save: false);
}
