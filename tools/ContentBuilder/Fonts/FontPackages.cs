using System.ComponentModel;
using System.Diagnostics;

namespace Tilewind.ContentBuilder.Fonts;

/// <summary>Restores the npm packages that hold the fonts, in the versions and with the checksums of the lock file.</summary>
/// <remarks>Of their 180 MB only the files used are kept, 21 MB; they serve until the lock file changes.</remarks>
public sealed class FontPackages(string source, string target)
{
    private const string LockName = "package-lock.json";
    private static readonly TimeSpan s_longestWait = TimeSpan.FromMinutes(3);

    private string PackageFolder => Path.Combine(target, "node_modules", "@expo-google-fonts");

    private string RestoredLock => Path.Combine(target, "restored.json");

    /// <summary>The reason why the files cannot be restored, or null when all are there.</summary>
    public string? Restore(IReadOnlyCollection<string> files)
    {
        if (IsRestored(files))
            return null;

        Directory.CreateDirectory(target);
        File.Delete(RestoredLock);
        foreach (var name in new[] { "package.json", LockName })
            File.Copy(Path.Combine(source, name), Path.Combine(target, name), overwrite: true);

        if (RunNpm() is { } reason)
            return reason;

        var unused = Directory.GetFiles(PackageFolder, "*", SearchOption.AllDirectories).Except(files.Select(FullPath));
        foreach (var file in unused)
            File.Delete(file);
        File.Copy(Path.Combine(source, LockName), RestoredLock);
        return null;
    }

    /// <summary>The place of a file whose path begins with the name of its package.</summary>
    public string FullPath(string file) => Path.GetFullPath(Path.Combine(PackageFolder, file));

    private bool IsRestored(IEnumerable<string> files) =>
        File.Exists(RestoredLock)
        && File.ReadAllText(RestoredLock) == File.ReadAllText(Path.Combine(source, LockName))
        && files.All(file => File.Exists(FullPath(file)));

    private string? RunNpm()
    {
        string[] arguments =
        [
            "ci", "--ignore-scripts", "--prefer-offline", "--no-audit", "--no-fund",
            "--fetch-retries=1", "--fetch-timeout=60000", "--loglevel=error",
        ];
        try
        {
            using var npm = Process.Start(new ProcessStartInfo(OperatingSystem.IsWindows() ? "npm.cmd" : "npm", arguments)
            {
                WorkingDirectory = target,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            var errors = npm.StandardError.ReadToEndAsync();
            npm.OutputDataReceived += (_, _) => { };
            npm.BeginOutputReadLine();
            if (!npm.WaitForExit(s_longestWait))
            {
                npm.Kill(entireProcessTree: true);
                return "npm takes too long";
            }
            return npm.ExitCode == 0 ? null : errors.Result.ReplaceLineEndings(" ").Trim();
        }
        catch (Win32Exception)
        {
            return "npm is not installed";
        }
    }
}
