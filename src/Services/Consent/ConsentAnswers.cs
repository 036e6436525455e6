namespace Vostrel.Services.SdkConsent;

/// <summary>What the player has said, on this machine and for good.</summary>
public sealed class ConsentAnswers(Platform platform)
{
    private readonly string prefix = $"vostrel_{platform.Program.Identifier}_";

    /// <summary>The player has seen the question to its end.</summary>
    public bool WasAsked
    {
        get => Stored.GetInt(AskedKey) == 1;
        set => Stored.SetInt(AskedKey, value ? 1 : 0);
    }

    /// <summary>In whole years, where it had to be asked.</summary>
    public int? Age
    {
        get => Stored.Has(AgeKey) ? Stored.GetInt(AgeKey) : null;
        set => Stored.SetInt(AgeKey, value ?? 0);
    }

    private string AskedKey => prefix + "android_consent_asked";

    private string AgeKey => prefix + "givenAge";

    private Preferences Stored => platform.Preferences;

    /// <summary>Without an answer nothing is allowed.</summary>
    public bool this[SDKIdentifier identifier]
    {
        get => Stored.GetInt(KeyOf(identifier)) == 1;
        set => Stored.SetInt(KeyOf(identifier), value ? 1 : 0);
    }

    public bool Has(SDKIdentifier identifier) => Stored.Has(KeyOf(identifier));

    /// <summary>Writes them down: the player may close the program with the next tap.</summary>
    public void Keep() => Stored.Flush();

    private string KeyOf(SDKIdentifier identifier) => $"{prefix}{identifier}_allowed_to_track";
}
