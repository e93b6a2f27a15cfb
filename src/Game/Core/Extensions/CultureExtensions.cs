using System.Globalization;

namespace Tilewind.Core.Extensions;

/// <summary>Finds the country behind a culture.</summary>
public static class CultureExtensions
{
    /// <summary>Returns the culture's region, or null if it has none.</summary>
    /// <remarks>Neutral cultures have none. Without ICU, Windows also lists specific cultures for which it knows no region.</remarks>
    public static RegionInfo? FindRegion(this CultureInfo culture)
    {
        if (culture.IsNeutralCulture || culture.Equals(CultureInfo.InvariantCulture))
            return null;

        try
        {
            return new RegionInfo(culture.Name);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
