namespace Vostrel.Services.Backend;

/// <summary>Hands out the letters. Each server asks for the kind that it brings.</summary>
internal sealed class LetterBox(OwnServerAccount account, Platform platform)
{
    private readonly Lazy<List<Letter>> letters = new(() =>
        JsonText.Read<List<Letter>>(platform.Assets.Get<string>("Configs/Letters") ?? "[]")!);

    private DateOnly Today => DateOnly.FromDateTime(platform.Device.Clock.GetLocalNow().DateTime);

    /// <summary>The next midnight of the player, in seconds since 1970.</summary>
    public int EndOfDay
    {
        get
        {
            var midnight = Today.AddDays(1).ToDateTime(TimeOnly.MinValue);
            return (int)new DateTimeOffset(midnight, platform.Device.Clock.LocalTimeZone.GetUtcOffset(midnight)).ToUnixTimeSeconds();
        }
    }

    public Letter? Find(LetterKind kind)
    {
        var record = account.Letters;
        var today = Today;
        if (record.FirstDay is not { } first || first > today)
        {
            Keep(() => record.FirstDay = today);
        }

        if (LetterRules.FindDue(letters.Value, record, today) is { } next && next.Kind == kind)
        {
            Keep(() =>
            {
                record.Arrived++;
                record.LastDay = today;
                record.IsGiftOpen = kind == LetterKind.Gift;
            });
        }

        return LetterRules.FindCurrent(letters.Value, record, today) is { } letter && letter.Kind == kind ? letter : null;
    }

    /// <summary>The player has what is in them.</summary>
    public void Close(IEnumerable<string> ids)
    {
        if (LetterRules.FindCurrent(letters.Value, account.Letters, Today) is { Kind: LetterKind.Gift } gift && ids.Contains(gift.Id))
        {
            Keep(() =>
            {
                account.Letters.IsGiftOpen = false;
                account.Letters.LastDay = Today;
            });
        }
    }

    /// <summary>At once, or a letter would come again when the game is killed.</summary>
    private void Keep(Action change)
    {
        change();
        account.WriteFile(isChanged: true);
    }
}
