using Vostrel.Engine.Application;
using Vostrel.Services.SdkConsent;

namespace Pelorin.Players;

/// <summary>A player who has been asked before, so that the game starts without a question.</summary>
public static class GivenConsent
{
    public static void On(Platform platform)
    {
        var answers = new ConsentAnswers(platform) { WasAsked = true, Age = 30 };
        foreach (var identifier in Enum.GetValues<SDKIdentifier>())
        {
            answers[identifier] = true;
        }
    }
}
