using Vostrel.Engine.Text;
using Vostrel.Engine.Tweens;

namespace Pelorin.Tweens;

/// <summary>Whatever can be made of the tweens for single letters.</summary>
public sealed class TextTweenBuilder(Func<LetterPose, Tween> letterTween) : TextTweener
{
    protected override Tween CreateTween(LetterPose letter, bool isVisible) => letterTween(letter);
}
