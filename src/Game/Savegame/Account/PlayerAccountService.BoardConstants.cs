namespace Pelorin;

/// <summary>How large a group must be to leave a powerup behind.</summary>
public sealed partial class PlayerAccountService
{
    public int GetMinDynamitCount() => Constants.MinDynamitCount;

    public int GetMinColorBombCount() => Constants.MinColorBombCount;

    public int GetMinCrossColorCount() => Constants.MinCrossColorCount;

    public int GetColorBangCount() => Constants.ColorBangCount;
}
