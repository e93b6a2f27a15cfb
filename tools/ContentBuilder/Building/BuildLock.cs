namespace Tilewind.ContentBuilder.Building;

/// <summary>Lets one process at a time write a folder of built content; the system gives it back when a process dies.</summary>
public static class BuildLock
{
    private static readonly TimeSpan s_longestWait = TimeSpan.FromMinutes(5);
    private static readonly TimeSpan s_pause = TimeSpan.FromMilliseconds(100);

    public static IDisposable Take(string folder)
    {
        Directory.CreateDirectory(folder);
        string file = Path.Combine(folder, "lock");
        var lastTry = DateTime.UtcNow + s_longestWait;
        while (true)
        {
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (DateTime.UtcNow < lastTry)
            {
                Thread.Sleep(s_pause);
            }
        }
    }
}
