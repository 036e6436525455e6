using Pelorin.Miscellaneous;

namespace Pelorin.Overworld;

/// <summary>Whoever is tapped looks up and is glad; the parrot has a present.</summary>
public sealed class CharacterClickHandler(CharacterId id) : Component, ITapHandler
{
    public void OnTap()
    {
        Log.Info($"CharacterClickHandler was clicked on: {id}");
        if (id == FirstPaymentBonusService.GetCharacterId())
        {
            ServiceManager.GetService<FirstPaymentBonusService>().FirstPaymentItemClicked();
        }
        else
        {
            Node.Get<CharacterMovement>()!.Greet();
        }
    }
}
