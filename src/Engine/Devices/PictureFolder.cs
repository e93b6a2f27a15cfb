using Engine.Loop;

namespace Engine.Devices;

/// <summary>The folder in which the user keeps pictures.</summary>
public static class PictureFolder
{
    private const int DeepestSubfolder = 2;

    private static readonly ProcessValue<string?> s_location = new(null);
    private static readonly string[] s_extensions = [".png", ".jpg", ".jpeg", ".gif"];

    /// <summary>The system's picture folder, unless a host or a test sets another.</summary>
    public static string Location
    {
        get => s_location.Value
            ?? Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify);
        set => s_location.Value = value;
    }

    /// <summary>The paths of the newest pictures in a folder and its subfolders; none if it can't be read.</summary>
    public static List<string> ListNewest(string folder, int count)
    {
        var options = new EnumerationOptions { RecurseSubdirectories = true, MaxRecursionDepth = DeepestSubfolder };
        try
        {
            return
            [
                .. new DirectoryInfo(folder).EnumerateFiles("*", options)
                    .Where(static file => s_extensions.Contains(file.Extension, StringComparer.OrdinalIgnoreCase))
                    .OrderByDescending(static file => file.LastWriteTimeUtc)
                    .Take(count)
                    .Select(static file => file.FullName),
            ];
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return [];
        }
    }
}
