using System.ComponentModel;
using System.Diagnostics;

namespace Tilewind.ContentBuilder.Building;

/// <summary>Restores the npm packages of a content folder, in the versions and with the checksums of the lock file.</summary>
/// <remarks>Only the files that are used are kept; they serve until the lock file changes.</remarks>
/// <param name="source">The folder with the package list and its lock file.</param>
/// <param name="target">Where the packages are restored.</param>
/// <param name="scope">The folder below "node_modules" that the paths of files count from.</param>
public sealed class NpmPackages(string source, string target, string scope)
{
    private const string LockName = "package-lock.json";
    private static readonly TimeSpan s_longestWait = TimeSpan.FromMinutes(3);

    private string PackageFolder => Path.Combine(target, "node_modules", scope);

    private string RestoredLock => Path.Combine(target, "restored.json");

    /// <summary>Returns the reason why the files and folders cannot be restored, or null when all are there.</summary>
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

        var unused = Directory.GetFiles(PackageFolder, "*", SearchOption.AllDirectories)
            .Where(file => !files.Any(wanted => file.StartsWith(FullPath(wanted), StringComparison.Ordinal)));
        foreach (var file in unused)
            File.Delete(file);
        File.Copy(Path.Combine(source, LockName), RestoredLock);
        return null;
    }

    /// <summary>The place of a file whose path counts from the scope.</summary>
    public string FullPath(string file) => Path.GetFullPath(Path.Combine(PackageFolder, file));

    private bool IsRestored(IEnumerable<string> files) =>
        File.Exists(RestoredLock)
        && File.ReadAllText(RestoredLock) == File.ReadAllText(Path.Combine(source, LockName))
        && files.All(file => Path.Exists(FullPath(file)));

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
