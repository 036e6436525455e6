/*
 * Packs section and progress of a storyline into one stored number, with progress in the lowest 8
 * bits and the section above them.
 */
namespace Pelorin;

public static class StorylineAccount
{
    extension(PlayerAccountService account)
    {
        public void GetStorylineProgress(int storylineId, out int section, out int progress)
        {
            // Nothing stored reads as section 0, progress 0.
            var value = account.GenericGet(StorylineKey(storylineId), 0);
            section = value >> 8;
            progress = value & 0xFF;
        }

        // Progress has room for 0 to 255; section 2 with progress 3 is stored as 515.
        public void SetStorylineProgress(int storylineId, int section, int progress) =>
            account.GenericSet(StorylineKey(storylineId), (section * 256) + (progress & 0xFF), save: true);
    }

    private static string StorylineKey(int storylineId) => $"StorylineSection_{storylineId}";
}
