/*
 * Both views are built over a list that is still empty and filled afterwards, so the results are
 * right only if the views read their source anew.
 */
namespace Pelorin.Tests.Toolbox;

public sealed class SelectorReadonlyTests
{
    [Fact]
    public void AViewFollowsItsSource()
    {
        List<string> names = [];
        var lengths = new SelectorReadonlyList<string, int>(names, name => name.Length);
        var initials = new SelectorReadonlyCollection<string, char>(names, name => name[0]);
        Assert.Equal(-1, lengths.IndexOf(3));

        names.AddRange(["Max", "Luna", "Rex"]);

        Assert.Equal([3, 4, 3], lengths);
        // 3 stands at places 0 and 2, and the first of them is returned.
        Assert.Equal((3, 4, 0, 1), (lengths.Count, lengths[1], lengths.IndexOf(3), lengths.IndexOf(4)));
        Assert.Equal("MLR", string.Concat(initials));
        Assert.Equal((3, true, false), (initials.Count, initials.Contains('L'), initials.Contains('X')));
    }
}
