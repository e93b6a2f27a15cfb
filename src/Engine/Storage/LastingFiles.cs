using Engine.Loop;

namespace Engine.Storage;

/// <summary>Files whose content is kept in memory while the disk refuses it, and written as soon as it can be.</summary>
/// <remarks>
/// A write never throws for a full or read-only disk, and a read sees the last write either way. Content that still waits when
/// the program ends is lost. All members may be called from any thread.
/// </remarks>
public static class LastingFiles
{
    /// <summary>Held during every change of the disk, so that older content never replaces newer content.</summary>
    private static readonly Lock s_diskLock = new();

    private static readonly ProcessValue<OrderedDictionary<string, Change>> s_waiting =
        ProcessValue<OrderedDictionary<string, Change>>.MadeBy(static () => []);

    private static readonly ProcessValue<bool> s_isFailing = new(false);

    /// <summary>True while the disk has refused a change and has not taken it since. Never waits for a write.</summary>
    public static bool IsFailing => s_isFailing.Value;

    /// <summary>Returns null if there is no such file.</summary>
    public static byte[]? Read(string path)
    {
        lock (s_diskLock)
        {
            if (s_waiting.Value.TryGetValue(path, out Change change))
                return change.Content;
        }

        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }

    /// <param name="path">The file.</param>
    /// <param name="content">Must not change afterwards.</param>
    /// <param name="isPrivate">Makes the file readable by the user only.</param>
    public static void Write(string path, byte[] content, bool isPrivate = false) => Apply(path, new Change(content, isPrivate));

    public static void Delete(string path) => Apply(path, new Change(Content: null, IsPrivate: false));

    /// <summary>Gives a damaged file the extension ".damaged", if the disk allows it. It reads as missing in any case.</summary>
    public static void SetAside(string path)
    {
        SafeFile.TryCopy(path, path + ".damaged");
        Delete(path);
    }

    /// <summary>Tries the waiting changes again, in the order in which their files were first refused.</summary>
    public static void Retry()
    {
        lock (s_diskLock)
        {
            foreach ((string path, Change change) in s_waiting.Value.ToArray())
                Apply(path, change);
        }
    }

    private static void Apply(string path, Change change)
    {
        lock (s_diskLock)
        {
            try
            {
                change.WriteTo(path);
                s_waiting.Value.Remove(path);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                // A full disk fails every write alike; one report is enough.
                if (!IsFailing)
                    EngineLog.Warning($"Files are kept in memory until they can be written: {failure.Message}");

                s_waiting.Value[path] = change;
            }

            s_isFailing.Value = s_waiting.Value.Count > 0;
        }
    }

    /// <summary>The new content of a file; null deletes it.</summary>
    private readonly record struct Change(byte[]? Content, bool IsPrivate)
    {
        public void WriteTo(string path)
        {
            if (Content is null)
            {
                if (File.Exists(path))
                    File.Delete(path);
            }
            else if (IsPrivate)
            {
                SafeFile.WritePrivate(path, Content);
            }
            else
            {
                SafeFile.Write(path, Content);
            }
        }
    }
}
