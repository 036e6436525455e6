using Pelorin.BubbleMinigame.Rules;
using Vostrel.Engine.Tweens;

namespace Pelorin.BubbleMinigame;

/// <summary>How a piece takes a hit, and how it leaves the board.</summary>
public partial class Bubble
{
    /// <summary>The reaction to a hit that it survives.</summary>
    internal void TakeHit(int hitsLeft)
    {
        OnGettingDestroyedWithoutParamter?.Invoke();
        ShowHit(hitsLeft);
    }

    /// <summary>Its last moments. It returns to its pool by itself.</summary>
    internal void Dispose(BubbleDisposeReasons reason)
    {
        StandStill();
        IsDestroyed = true;
        picture.CatchesTaps = false;
        OnGettingDestroyedAnimationOnly?.Invoke(this);
        OnGettingDestroyedWithoutParamter?.Invoke();
        ShowEnd(reason);
    }

    protected virtual void ShowHit(int hitsLeft)
    {
    }

    protected virtual void ShowEnd(BubbleDisposeReasons reason) => ReturnToPool();

    protected void ReturnToPool()
    {
        OnGettingDestroyedAnimationOnly = null;
        OnGettingDestroyedWithoutParamter = null;
        OnGettingPressedWithParameter = null;
        IsClickedBubble = false;
        isShaking = false;
        Node.Active = false;
        ServiceManager.GetService<BubbleFactoryService>().ReleaseFromBubblePool(this);
    }
}
