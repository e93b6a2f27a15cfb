using System.Reflection;

namespace Tilewind.App.Constants;

/// <summary>The version information that the build embedded in the program.</summary>
public static class CurrentBundleVersion
{
    private const int CommitLength = 11;

    private static readonly Version s_version = typeof(CurrentBundleVersion).Assembly.GetName().Version!;

    /// <summary>Returns the version, such as "1.4.0".</summary>
    public static string GetVersion() => s_version.ToString(fieldCount: 3);

    /// <summary>Returns the number that distinguishes builds of one version.</summary>
    public static string GetBuildCode() => $"{s_version.Revision}";

    /// <summary>Returns the abbreviated hash of the commit that the program was built from.</summary>
    public static string GetCommitHash()
    {
        var written = typeof(CurrentBundleVersion).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>();
        string[] parts = written?.InformationalVersion.Split('+') ?? [];
        return parts.Length < 2 ? "" : parts[1][..Math.Min(parts[1].Length, CommitLength)];
    }
}
