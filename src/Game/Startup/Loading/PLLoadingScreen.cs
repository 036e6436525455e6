namespace Pelorin.Manager;

/// <summary>The picture with a bar and a tip that covers the game while it loads. It is there from the first frame on.</summary>
public sealed partial class PLLoadingScreen : Component, ILoadingScreen
{
    private const float FadeSeconds = 0.5f;

    /// <summary>Things that wait for the player in the clinic.</summary>
    private static readonly string[] TipKeys =
    [
        "task_2", "task_3", "task_4", "task_5", "task_6", "task_7", "task_10", "task_11", "task_16", "task_17", "task_27",
        "task_18", "task_29",
    ];

    private readonly List<string> tips = [];
    private string currentTip = "";
    private Tween fade;

    public string? LoadingScreenTip { get; set; }

    public float Progress
    {
        set => progressBar.Value = value;
    }

    /// <summary>What the services say of their work is not for players: they see the tip again.</summary>
    public string Message
    {
        set => messageText.Text = currentTip;
    }

    /// <summary>A text, or the name of one.</summary>
    public string LoadingMessage
    {
        set => messageText.Text = LocaUtilities.GetTranslationOr(value.Replace(' ', '_'), value);
    }

    public string SupportId
    {
        set => supportIdText.Text = value;
    }

    public string AppVersion
    {
        set => appVersionText.Text = value;
    }

    public void ShowScreen(Action? onComplete)
    {
        if (!IsActive)
        {
            Node.Active = true;
            FadeScreen(1, FadeSeconds, onComplete);
        }
        else
        {
            RunAfterFade(onComplete);
        }
    }

    public void HideScreen(Action? onComplete)
    {
        if (!IsActive)
        {
            RunAfterFade(onComplete);
            return;
        }

        bubbles.TriggerLoadingAnimationEnd();
        FadeScreen(0, FadeSeconds, () =>
        {
            Node.Active = false;
            onComplete?.Invoke();
        });
    }

    /// <summary>A fade that is still running ends where it stands, and nobody hears of its end.</summary>
    public void FadeScreen(float targetValue, float duration, Action? onComplete)
    {
        fade.Kill();
        fade = Node.FadeTo(targetValue, duration).IgnoreTimeScale();
        if (onComplete != null)
        {
            fade.AddComplete(onComplete);
        }
    }

    /// <summary>Shows one of the tips, once there are any.</summary>
    public void SetRandomMessage()
    {
        if (tips.Count > 0)
        {
            currentTip = tips[Runtime.Random.Range(0, tips.Count)];
            messageText.Text = currentTip;
        }
    }

    public void InitLoca()
    {
        tips.AddRange(TipKeys.Select(LocaUtilities.GetTranslation));
        SetRandomMessage();
    }

    /// <summary>Only the scene service covers and uncovers the game.</summary>
    void ILoadingScreen.Show()
    {
    }

    void ILoadingScreen.Hide()
    {
    }

    private void RunAfterFade(Action? onComplete)
    {
        if (fade.IsActive && onComplete != null)
        {
            fade.AddComplete(onComplete);
        }
        else
        {
            onComplete?.Invoke();
        }
    }
}
