namespace Assets.Scripts.UI;

public static class TextConversion
{
    /// <summary>With groups of digits as the player's system writes them.</summary>
    public static string CreateStringWithThousandSeparator(int amount) =>
        amount.ToString("N0", Runtime.Current.Platform.Device.Culture);
}
