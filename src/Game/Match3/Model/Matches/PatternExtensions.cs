/*
 * Tells whether a pattern contains the Ver bit, as Bolt does.
 */
namespace Tilewind.Match3.Model.Matches;

public static class PatternExtensions
{
    public static bool IsVer(this Pattern pattern) => (pattern & Pattern.Ver) != 0;
}
