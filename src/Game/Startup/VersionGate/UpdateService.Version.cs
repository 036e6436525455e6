/*
 * Turns a dotted version text into three numbers and orders versions by them: major first, then
 * minor, then patch. The four operators here go through CompareTo, and UpdateService uses >= to
 * decide whether the game may go on.
 */
using System.Globalization;

namespace Pelorin.Manager;

public sealed partial class UpdateService
{
    /// <summary>"1.10" is newer than "1.9.5", and what is left out or no number counts as 0.</summary>
    public readonly record struct Version(int Major, int Minor, int Patch) : IComparable<Version>
    {
        public Version(string? text)
            : this(PartOf(text, 0), PartOf(text, 1), PartOf(text, 2))
        {
        }

        public static bool operator <(Version one, Version other) => one.CompareTo(other) < 0;

        public static bool operator >(Version one, Version other) => one.CompareTo(other) > 0;

        public static bool operator <=(Version one, Version other) => one.CompareTo(other) <= 0;

        public static bool operator >=(Version one, Version other) => one.CompareTo(other) >= 0;

        public int CompareTo(Version other) => (Major, Minor, Patch).CompareTo((other.Major, other.Minor, other.Patch));

        public override string ToString() => $"v{Major}.{Minor}.{Patch}";

        /// <summary>
        /// "1.10" gives 1, 10 and 0, and a fourth part is not read. The "v" that ToString puts in
        /// front is no number, so "v1.10.0" would come back as 0, 10, 0.
        /// </summary>
        private static int PartOf(string? text, int index) =>
            int.TryParse(text?.Split('.').ElementAtOrDefault(index), CultureInfo.InvariantCulture, out var number) ? number : 0;
    }
}
