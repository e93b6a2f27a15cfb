using System.Reflection;

namespace Tilewind.App.Constants;

/// <summary>What the build wrote into the program about itself.</summary>
public static class CurrentBundleVersion
{
    private const int CommitLength = 11;

    private static readonly Version s_version = typeof(CurrentBundleVersion).Assembly.GetName().Version!;

    /// <summary>A dotted number: "1.4.0".</summary>
    public static string GetVersion() => s_version.ToString(fieldCount: 3);

    /// <summary>Tells builds of one version apart.</summary>
    public static string GetBuildCode() => $"{s_version.Revision}";

    /// <summary>The beginning of the revision that the program was built from.</summary>
    public static string GetCommitHash()
    {
        var written = typeof(CurrentBundleVersion).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>();
        string[] parts = written?.InformationalVersion.Split('+') ?? [];
        return parts.Length < 2 ? "" : parts[1][..Math.Min(parts[1].Length, CommitLength)];
    }
}
