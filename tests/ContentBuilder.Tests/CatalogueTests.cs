/*
 * Follows the catalogue that a build writes, from the name of an asset to the bundle file that
 * holds it. The sample has a local bundle, main, and a remote one, bay, and each kind gets its own
 * tables and its own folder. The tests read the packed tables back with Read and check that the
 * files they name exist. The last test shows content that the catalogue couldn't lead to, which
 * the build refuses.
 */
using Engine.Content;
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.ContentBuilder.Configs;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.ContentBuilder.Tests;

public class CatalogueTests
{
    /// <summary>
    /// main takes all of pictures/, but bay names the deeper pictures/bay/ and gets it, so the
    /// local tables have no row for that atlas.
    /// </summary>
    private const string Bundles = """
        [
          { "name": "main", "content": [ "pictures/", "settings/", "templates/" ] },
          { "name": "bay", "type": "remote", "version": 7, "dependencies": [ "main" ], "content": [ "pictures/bay/" ] }
        ]
        """;

    [Fact]
    public void The_catalogue_leads_from_a_name_to_the_file_of_its_bundle()
    {
        using var sample = NewSample();
        sample.Build();

        var index = Read(sample, "FBLocalBundleIndexConfig", BundleIndexConfigDictT.DeserializeFromBinary).Values!;
        // Asset names are in lower case and without their root folder or extension:
        // settings/Sound/Volume.json becomes "sound/volume".
        Assert.Equal(["board", "henview", "sound/volume"], index.Select(row => row.Uid));
        Assert.All(index, row => Assert.Equal("main", row.Bundlename));

        var sprites = Read(sample, "FBLocalSpriteToAtlasConfig", SpriteToAtlasConfigDictT.DeserializeFromBinary).Values!;
        Assert.Equal([("hen", "board")], sprites.Select(row => (row.Uid, row.Atlas)));

        var bundle = Assert.Single(Read(sample, "FBLocalBundleInfoConfig", BundleInfoConfigDictT.DeserializeFromBinary).Values!);
        // A row gives both parts of the file name, its Uid and its Hash, so table and file have to
        // come from the same build.
        string file = Path.Combine(ProgramFolder(sample), "Bundles", "Android", $"{bundle.Uid}_{bundle.Hash}.bundle3d");
        using var opened = BundleFile.Open(file, bundle.Hash);
        // The bundle keeps the template's own spelling, while the index above has it in lower
        // case.
        Assert.Equal(["HenView"], opened.TemplateNames);
    }

    [Fact]
    public void What_a_server_hands_out_has_a_catalogue_and_a_folder_of_its_own()
    {
        using var sample = NewSample();
        sample.Build();

        var bundle = Assert.Single(Read(sample, "FBBundleInfoConfig", BundleInfoConfigDictT.DeserializeFromBinary).Values!);
        Assert.Equal(("bay", 7, "remote"), (bundle.Uid, bundle.Version, bundle.BundleType));
        Assert.Equal(["main"], bundle.Dependencies);
        // The version in bundles.json, here 7, becomes the folder v7 that the server's files lie
        // in.
        Assert.True(File.Exists(Path.Combine(sample.Folders.Output, "remote", "v7", "Android", $"bay_{bundle.Hash}.bundle3d")));
        // Opening the program's folder finds main alone, so the remote bundle is not shipped with
        // it.
        Assert.Single(sample.Open().Bundles);
    }

    [Fact]
    public void The_manifest_lists_every_configuration_file()
    {
        using var sample = NewSample();
        sample.Build();

        byte[] file = File.ReadAllBytes(Path.Combine(ProgramFolder(sample), "Configs", ManifestStep.FileName));
        var manifest = ConfigsManifestT.DeserializeFromBinary(file);
        // The number of configuration files for this sample; it has to change when the build
        // writes one more or less.
        Assert.Equal(6, manifest.Metadata!.Count);
        Assert.All(manifest.Metadata, entry =>
        {
            Assert.True(File.Exists(Path.Combine(ProgramFolder(sample), "Configs", $"{entry.Uid}-{entry.Hash}.bin")));
            // Tables whose name begins with FBLocal are marked Fixed, the others Normal.
            var type = entry.Uid!.StartsWith("FBLocal") ? ConfigTypes.Fixed : ConfigTypes.Normal;
            Assert.Equal(type, (ConfigTypes)entry.ConfigType);
        });
    }

    /// <summary>
    /// In the first case both atlases hold a picture named hen, so the name would be ambiguous. In
    /// the second the bundle takes only pictures/board/, which leaves the page of the bay atlas
    /// without a bundle.
    /// </summary>
    [Theory]
    [InlineData("pictures/bay/hen.svg", "pictures/", "There are two pictures hen: in bay and in board")]
    [InlineData("pictures/bay/sea.svg", "pictures/board/", "No bundle takes pictures/bay/0.page")]
    public void Content_that_could_not_be_found_is_refused(string picture, string bundleContent, string message)
    {
        using var sample = new ContentSample();
        // With two dollar signs only double braces insert a value, so the single ones stay part of
        // the JSON.
        sample.Write("bundles.json", $$"""[ { "name": "main", "content": [ "{{bundleContent}}" ] } ]""");
        sample.WritePicture("pictures/board/hen.svg");
        sample.WritePicture(picture);

        Assert.Contains(message, Assert.Single(sample.Mistakes()));
    }

    private static ContentSample NewSample()
    {
        var sample = new ContentSample("templates/HenView");
        sample.Write("bundles.json", Bundles);
        sample.Write("settings/Sound/Volume.json", "{}");
        sample.WritePicture("pictures/board/Hen.svg");
        sample.WritePicture("pictures/bay/sea.svg");
        return sample;
    }

    private static string ProgramFolder(ContentSample sample) => Path.Combine(sample.Folders.Output, ContentFolders.Program);

    /// <summary>
    /// The file name ends in a hash that the test doesn't know, hence the pattern. Single fails if
    /// there is no such file or if an older one was left behind.
    /// </summary>
    private static T Read<T>(ContentSample sample, string config, Func<byte[], T> read) =>
        read(File.ReadAllBytes(Directory.GetFiles(Path.Combine(ProgramFolder(sample), "Configs"), config + "-*").Single()));
}
