/*
 * Shows how many diamonds the piggy bank holds and lets new ones drop in one by one. The amount
 * last shown lives in the account as PiggyBankAmountSeen, and the gap between it and the real
 * amount is what still has to fall. HandleIncrease starts the drops, CountDownDia raises the
 * number as one lands, and Show writes number, progress and riches together. StopListening must
 * undo what the constructor subscribed to.
 */
namespace Assets.Scripts.UI;

/// <summary>The pig, which is fed by won levels. Diamonds fall into it when the player comes back from one.</summary>
public sealed class PiggyBankBadge : SideMenuBadge
{
    /// <summary>
    /// A larger gain is shown at once except for its last eight diamonds, so that the fall stays
    /// short.
    /// </summary>
    private const int MostDiamonds = 8;
    private const float SecondsBetween = 0.14f;
    private const float FallSeconds = 0.4f;

    /// <summary>Where no star comes that the diamonds would follow.</summary>
    private const float LongestWaitSeconds = 6;

    /// <summary>There as long as it is full.</summary>
    private readonly Node riches;

    public PiggyBankBadge()
        : base("honey", Art.Find("piggy-bank/pig"))
    {
        // Made before the first Show, which switches it on or off.
        riches = AddRiches(Picture.Node);
        Account.OnPiggyBankIncreased += HandleIncrease;
        Account.OnPiggyBankReset += ShowAll;
        Season.PurchasedTrackEvent += ShowNewSize;
        Season.SeasonpassChanged += ShowNewSize;
        IsShown = Account.PiggyBankUnlocked();
        Show(Account.PiggyBankAmountSeen);
    }

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    /// <summary>A won level has put something into it.</summary>
    public void HandleIncrease()
    {
        // With 20 seen and 40 in it, the gap of 20 is cut to 8: the number jumps to 32 and eight
        // drops bring it to 40. With 25 in it, five fall from 20.
        var diamonds = Math.Min(Account.GetCurrentPiggyBankAmount() - Account.PiggyBankAmountSeen, MostDiamonds);
        // Nothing new, or a badge that can't be seen: the number is set without a fall.
        if (diamonds <= 0 || !Node.ActiveInHierarchy)
        {
            ShowAll();
            return;
        }

        Show(Account.GetCurrentPiggyBankAmount() - diamonds);
        for (var i = 0; i < diamonds; i++)
        {
            DropDiamond(i * SecondsBetween);
        }
    }

    /// <summary>One of the diamonds that fall into it has arrived.</summary>
    public void CountDownDia()
    {
        // The cap matters when increases overlap and more diamonds are in the air than are
        // missing: the number stops at the real amount.
        Show(Math.Min(Account.PiggyBankAmountSeen + 1, Account.GetCurrentPiggyBankAmount()));
        // Diamonds land 0.14 seconds apart but a punch takes 0.25, so the running one is finished
        // first and the next starts from the true scale.
        Runtime.Current.Tweens.CompleteAll(Picture.Node);
        Picture.Node.PunchScale(0.12f, 0.25f, vibrato: 3);
    }

    protected internal override void StopListening()
    {
        Account.OnPiggyBankIncreased -= HandleIncrease;
        Account.OnPiggyBankReset -= ShowAll;
        Season.PurchasedTrackEvent -= ShowNewSize;
        Season.SeasonpassChanged -= ShowNewSize;
    }

    protected override void Clicked() => ServiceManager.GetService<MainUIService>().OnPiggyBankButtonClicked();

    /// <summary>More diamonds than fit in, and glitter.</summary>
    private static UiNode AddRiches(Node pig)
    {
        var riches = new UiNode("riches", pig).Stretch();
        foreach (var (x, y, degrees) in new[] { (-27, 48, 8f), (-42, 24, 24f) })
        {
            var diamond = riches.Place("diamond", x, y, 40, 40);
            diamond.LocalRotation = degrees;
            diamond.Add(new Image(Art.Find("currency/diamond")) { KeepsAspect = true });
        }

        new UiNode("glitter", riches).Stretch().Add(new ParticleSystem
        {
            Sprites = Art.FindEffects("twinkle", "star"),
            Loops = true,
            RatePerSecond = 5,
            Lifetime = new(0.6f, 1.1f),
            Speed = 0.2f,
            Size = new(0.2f, 0.45f),
            Shape = new() { Size = new(1.5f), IsRound = true },
            Growth = (1, 0),
            GrowthEase = Ease.InQuad,
            StartColor = Color.FromHex("#FFF6B0"),
        });
        return riches;
    }

    private void DropDiamond(float delay)
    {
        // Scale zero keeps it unseen while it waits for its turn.
        var diamond = new UiNode("diamond", Node) { Size = new(52), AnchoredPosition = new(0, 150), LocalScale = Vector2.Zero };
        diamond.Add(new Image(Art.Find("currency/diamond")) { KeepsAspect = true });
        // Grows for 0.1 and falls for 0.3 seconds after its delay; the eighth waits 0.98 and lands
        // at about 1.38.
        new Sequence(diamond)
            .AppendInterval(delay)
            .Append(diamond.ScaleTo(1, 0.1f))
            .Append(diamond.MoveAnchoredYTo(48, FallSeconds - 0.1f).SetEase(Ease.InQuad))
            .AddComplete(() =>
            {
                diamond.Destroy();
                CountDownDia();
            });
    }

    private void ShowNewSize(SeasonpassTrack track) => ShowNewSize();

    /// <summary>
    /// The season pass can change the maximum but not the amount, so the seen number stays and
    /// diamonds yet to fall aren't skipped.
    /// </summary>
    private void ShowNewSize() => Show(Account.PiggyBankAmountSeen);

    private void ShowAll() => Show(Account.GetCurrentPiggyBankAmount());

    private void Show(int amount)
    {
        Account.PiggyBankAmountSeen = amount;
        Text = amount.ToString();
        Progress = Account.PiggyBankFill;
        // Goes by the amount shown, so the riches appear only when the diamond that fills it has
        // landed.
        riches.Active = amount >= Account.PiggyBankMax;
    }

    /// <summary>A full piggy bank shows itself, once in a run of the game.</summary>
    internal void CheckPiggyBankOpen()
    {
        if (!Account.PiggyBankUnlocked() || CmdListService.CutsceneIsRunning)
        {
            return;
        }

        // If the diamonds have dropped by then, the gap is zero and this merely shows the same
        // amount again.
        new Sequence(Node).AppendInterval(LongestWaitSeconds).AddComplete(HandleIncrease);
        if (Account.PiggyBankIsFull() && !Account.PiggyBankOpened && ServiceManager.GetService<PLPaymentService>().IsWorking)
        {
            // Set before the popup is queued, so that another call can't queue it twice.
            Account.PiggyBankOpened = true;
            ServiceManager.GetService<PLPopupService>().EnqueuePopup<PiggyBankPopup>();
        }
    }
}
