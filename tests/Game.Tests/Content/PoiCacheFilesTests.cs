/*
 * Plays several starts of the game against a folder of shipped files and checks what gets copied
 * into the data folder. Ship writes the build's manifest and files, and Start runs a new
 * PoiCacheFiles, so knowledge of earlier starts can come from the disk alone.
 */
using Engine.Storage;
using Engine.Testing;
using Tilewind.Content.Images;
using Tilewind.Core.Routines;

namespace Tilewind.Tests.Content;

public sealed class PoiCacheFilesTests : IDisposable
{
    private readonly TestStage _stage = new();

    public PoiCacheFilesTests()
    {
        Directory.CreateDirectory(PoiCacheFiles.BuildCachePath);
    }

    public void Dispose()
    {
        Directory.Delete(PoiCacheFiles.BuildCachePath, recursive: true);
        _stage.Dispose();
    }

    [Fact]
    public void Each_start_copies_only_what_is_new_in_the_build()
    {
        Ship("rome", "paris");
        Start();
        Assert.True(File.Exists(CopyOf("rome")) && File.Exists(CopyOf("paris")));

        // The file rome is already in the cache manifest, so its missing copy isn't restored.
        // Being new to that manifest, oslo is copied.
        File.Delete(CopyOf("rome"));
        Ship("rome", "paris", "oslo");
        Start();
        Assert.False(File.Exists(CopyOf("rome")));
        Assert.True(File.Exists(CopyOf("oslo")));
        Assert.Equal(["rome", "paris", "oslo"], File.ReadLines(PoiCacheFiles.CacheManifest));
    }

    private static string CopyOf(string name) => Path.Combine(GameFolders.Data, name);

    private static void Ship(params string[] names)
    {
        File.WriteAllLines(PoiCacheFiles.StreamingManifest, names);
        foreach (string name in names)
            File.WriteAllText(Path.Combine(PoiCacheFiles.BuildCachePath, name), name);
    }

    /// <summary>
    /// The checks follow at once, so the copying has to be finished when Initialize returns.
    /// </summary>
    private static void Start() => new PoiCacheFiles().Initialize(new SyncRoutineExecutor());
}
