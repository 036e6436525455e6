/*
 * Compares what the rooms show with the pictures that Looks knows, and checks prices and groups
 * too. FindFaults goes through the objects, then the groups, then the unchanging pictures, and
 * yields faults as it finds them. One thing can get several faults, since no check ends the loop.
 */
namespace Pelorin.RoomPacker.Checks;

/// <summary>Everything that can be shown has a picture.</summary>
internal static class Pictures
{
    public static IEnumerable<Fault> FindFaults(Clinic clinic, Looks looks)
    {
        foreach (var (room, entry) in clinic.Objects)
        {
            var thing = entry.Item;
            var art = Clinic.ArtOf(room, thing);
            foreach (var look in thing.Looks)
            {
                // With Cells, a look is a folder of tile pictures; otherwise it is a single
                // picture.
                if (thing.Cells.Length > 0 ? !looks.HasFolder($"{art}/{look}") : !looks.Has($"{art}/{look}"))
                {
                    yield return entry.Fault($"There is no picture content/art/{art}/{look}.svg.");
                }
            }

            // The first look has no preview, so four looks need the pictures 1 to 3.
            foreach (var number in thing.Preview.Length > 0 ? Enumerable.Range(1, thing.Looks.Length - 1) : [])
            {
                if (!looks.Has($"{art}/{thing.Preview}{number}"))
                {
                    yield return entry.Fault($"There is no picture content/art/{art}/{thing.Preview}{number}.svg.");
                }
            }

            var priced = thing.Coins.Concat(thing.Diamonds).ToList();
            // IndexOf gives -1 for an unknown look and 0 for the first one; neither may have a
            // price.
            if (priced.Exists(price => price.Value <= 0 || Array.IndexOf(thing.Looks, price.Key) < 1))
            {
                yield return entry.Fault("Prices are above 0 and for looks that can be chosen.");
            }

            // Of four looks three can be chosen: two prices pass, three are a fault.
            if (thing.Looks.Length > 1 && priced.Count >= thing.Looks.Length - 1)
            {
                yield return entry.Fault("One look must be free.");
            }
        }

        // The environment is part of the key, so equal group names in different environments stay
        // apart.
        foreach (var group in clinic.Objects.Where(thing => thing.Entry.Item.Group.Length > 0).GroupBy(thing => (thing.Room.Environment, thing.Entry.Item.Group)))
        {
            var number = group.First().Entry.Item.Looks.Length;
            foreach (var (_, odd) in group.Where(thing => thing.Entry.Item.Looks.Length != number))
            {
                yield return odd.Fault($"All things of the group \"{odd.Item.Group}\" change together, so they need the same number of looks.");
            }
        }

        foreach (var entry in clinic.Pictures.Where(entry => !looks.Has($"clinic/{entry.Item.Picture}")))
        {
            yield return entry.Fault($"There is no picture content/art/clinic/{entry.Item.Picture}.svg.");
        }
    }
}
