/*
 * Compares the standing things of the clinic in pairs and then asks DepthSort which of them can't
 * be put in order.
 */
namespace Pelorin.RoomPacker.Checks;

/// <summary>Things have room to stand, and none is both before and behind another.</summary>
internal static class Floors
{
    public static IEnumerable<Fault> FindFaults(Clinic clinic)
    {
        var things = clinic.Standing.ToList();
        for (var i = 0; i < things.Count; i++)
        {
            // Going only up to i takes each pair once and no thing with itself. The later thing
            // bears the fault.
            for (var j = 0; j < i; j++)
            {
                if (things[i].IsInTheWayOf(things[j]))
                {
                    yield return things[i].Fault($"{things[i].Name} stands in {things[j].Name}.");
                }
            }
        }

        foreach (var thing in new DepthSort(things).Unsorted)
        {
            yield return thing.Fault($"{thing.Name} stands both before and behind its neighbours.");
        }
    }
}
