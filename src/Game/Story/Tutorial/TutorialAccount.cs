/*
 * Gives the player account typed access to finished lessons and seen explanations, each a list
 * under its own key that is empty when nothing is stored.
 */
namespace Pelorin;

public static class TutorialAccount
{
    extension(PlayerAccountService account)
    {
        public List<int> GetFinishedTutorialParts() => account.GenericGet<List<int>>("FinishedTutorialParts", []);

        // Replaces the whole list, so a caller must pass the earlier ids too.
        public void SetFinishedTutorialParts(List<int> parts) => account.GenericSet("FinishedTutorialParts", parts, save: true);

        /// <summary>Explanations that the player has seen.</summary>
        public List<string> GetTutorialIdentifiers() => account.GenericGet<List<string>>("TutorialIdentifiers", []);

        public void SetTutorialIdentifier(string identifier)
        {
            var identifiers = account.GetTutorialIdentifiers();
            if (!identifiers.Contains(identifier))
            {
                // Builds a new list, leaving the one just read unchanged; a known identifier
                // causes no save.
                account.GenericSet<List<string>>("TutorialIdentifiers", [.. identifiers, identifier], save: true);
            }
        }
    }
}
