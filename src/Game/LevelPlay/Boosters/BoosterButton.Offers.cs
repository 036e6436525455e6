namespace Pelorin.BubbleMinigame;

public sealed partial class BoosterButton
{
    private void OfferMore()
    {
        var payment = ServiceManager.GetService<PLPaymentService>();
        if (payment.HasShop)
        {
            payment.ShowBoosters();
        }
        else if (Runtime.Tweens.Count(this) == 0)
        {
            ServiceManager.GetService<PLAudioService>().PlayUISound(SoundEnum.ButtonDeny);
            Sheet.ShakePosition(new Vector2(12, 0), 0.3f).SetTag(this);
        }
    }
}
