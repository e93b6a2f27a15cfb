namespace Tilewind.Player;

public static class LocationConstants
{
    /// <summary>The first location, and the uid of its scene. It stands in wherever none is known.</summary>
    public const string DefaultLocation = "airport";

    public const string SpecialLocation = "special";

    /// <summary>The locations that every installation has.</summary>
    public static IReadOnlyList<string> IncludedInBuild { get; } = [DefaultLocation, "paris"];
}
