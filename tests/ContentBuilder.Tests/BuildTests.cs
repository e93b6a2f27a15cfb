/*
 * Checks the build as a whole on small content folders made for each test. Build returns the names
 * of the steps that ran, which shows what was built again after a change. Other tests compare the
 * bundles of two builds, damage a bundle, and read the mistakes of a failed build. NewSample gives
 * each test the same start: two pictures in two folders, which end up in two bundles.
 */
using Engine.Content;

namespace Tilewind.ContentBuilder.Tests;

public class BuildTests
{
    /// <summary>
    /// The star stands for a folder name, so pictures/places/bay/ gives the bundle place_bay. That
    /// folder also lies under pictures/, but the more exact entry gets it.
    /// </summary>
    private const string TwoBundles = """
        [
          { "name": "main", "content": [ "pictures/" ] },
          { "name": "place_*", "content": [ "pictures/places/*/" ] }
        ]
        """;

    [Fact]
    public void Only_what_has_changed_is_built_again()
    {
        using var sample = NewSample();
        // With an empty output folder every step runs, in this order: pictures first, then the
        // bundles that hold them, then the lists of bundles and files.
        Assert.Equal(
            [
                "pictures-board",
                "pictures-places-bay",
                "main",
                "place_bay",
                "local-bundles",
                "remote-bundles",
                "config-manifest",
                "file-list",
            ],
            sample.Build());
        Assert.Empty(sample.Build());

        sample.WritePicture("pictures/places/bay/sea.svg", colour: "#0000ff");
        // Another colour touches only the atlas and bundle of its own folder and the lists that
        // follow from them; main and the remote bundles stay as they are.
        Assert.Equal(["pictures-places-bay", "place_bay", "local-bundles", "config-manifest", "file-list"], sample.Build());

        sample.Delete("pictures/places/bay/sea.svg");
        // Once its only picture is gone, the folder has no steps left to run. The lists still have
        // to be written anew to drop place_bay.
        Assert.Equal(["local-bundles", "config-manifest", "file-list"], sample.Build());
        using var content = sample.Open();
        Assert.Null(content.FindSprite("sea"));
        Assert.Single(content.Bundles);
    }

    [Fact]
    public void Equal_content_gives_equal_bundles()
    {
        // The samples lie in different temporary folders, so a path that slipped into a bundle
        // would make the two differ.
        using var one = NewSample();
        using var other = NewSample();
        one.Build();
        other.Build();

        using var content = one.Open();
        using var sameContent = other.Open();
        // The file name carries the hash, so this compares the hashes and the next line the bytes.
        Assert.Equal(content.Bundles.Select(HashedName), sameContent.Bundles.Select(HashedName));
        Assert.Equal(content.Bundles.Select(Bytes), sameContent.Bundles.Select(Bytes));
    }

    [Fact]
    public void A_bundle_with_another_hash_or_a_missing_part_is_refused()
    {
        using var sample = NewSample();
        sample.Build();
        string file;
        // The content is closed again before the test overwrites the bundle file.
        using (var content = sample.Open())
            file = content.Bundles[0].FilePath;
        // Takes what follows the last underscore: "main_1a2b.bundle3d" gives "1a2b".
        string hash = Path.GetFileNameWithoutExtension(file).Split('_')[^1];

        // Opening the whole file first shows that the hash is right, so the exceptions below come
        // from the cut.
        BundleFile.Open(file, hash).Dispose();
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^30]);
        Assert.Throws<InvalidDataException>(() => BundleFile.Open(file, hash));
        // A file that lacks its last 30 bytes is noticed even when no hash is given to compare.
        Assert.Throws<InvalidDataException>(() => BundleFile.Open(file));
    }

    [Fact]
    public void Mistakes_name_the_file_and_the_line()
    {
        using var sample = NewSample();
        // The tag left open and the wrong size both stand on the second line, which is the number
        // expected below.
        sample.Write("pictures/board/broken.svg", "<svg viewBox=\"0 0 8 8\">\n<path>");
        sample.Write("pictures/places/bay/atlas.json", "{\n \"size\": 3 }");

        var mistakes = sample.Mistakes();
        // Both are reported by one build, so a mistake in one file doesn't hide that in another.
        Assert.Equal(2, mistakes.Count);
        Assert.Contains(mistakes, mistake => mistake.Contains("broken.svg(2): error CONTENT"));
        Assert.Contains(mistakes, mistake => mistake.Contains("atlas.json(2): error CONTENT"));
    }

    private static ContentSample NewSample()
    {
        var sample = new ContentSample();
        sample.Write("bundles.json", TwoBundles);
        sample.WritePicture("pictures/board/hen.svg");
        sample.WritePicture("pictures/places/bay/sea.svg");
        return sample;
    }

    private static string HashedName(BundleFile bundle) => Path.GetFileName(bundle.FilePath);

    private static byte[] Bytes(BundleFile bundle) => File.ReadAllBytes(bundle.FilePath);
}
