namespace Tilewind.App.Constants;

/// <summary>What the build wrote into the program about itself.</summary>
public static class CurrentBundleVersion
{
    private static readonly Version s_version = typeof(CurrentBundleVersion).Assembly.GetName().Version!;

    /// <summary>A dotted number: "1.4.0".</summary>
    public static string GetVersion() => s_version.ToString(fieldCount: 3);

    /// <summary>Tells builds of one version apart.</summary>
    public static string GetBuildCode() => $"{s_version.Revision}";
}
