using Engine.Testing;
using Engine.Web;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.Config;
using Tilewind.Config.Files;
using Tilewind.Content.Bundles;
using Tilewind.Formats.Tables;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>Releases all levels, events and places anew through a server, which the test can disturb.</summary>
/// <remarks>Pass <see cref="Connect"/> as the preparation of every start.</remarks>
internal sealed class ArtServer
{
    private const string Address = "https://art.test/";

    private bool _isPublished;

    /// <summary>What becomes of a request, given the number of those before it.</summary>
    public Func<int, Trouble> Order { get; set; } = static _ => Trouble.None;

    public int RequestCount { get; private set; }

    public enum Trouble
    {
        None,
        Slow,
        Gone,
        Wrong,
        Missing,
    }

    public void Connect()
    {
        ServiceSettings.Current.AssetBundlesProdServer = Address;
        ((WebTwin)WebRequest.Transport).Answer(Address, Answer);
        if (!_isPublished)
            Publish();

        _isPublished = true;
    }

    /// <summary>Leaves the tables in the data folder as if they had been downloaded.</summary>
    private static void Publish()
    {
        const string hash = "new";
        var manifest = new ConfigManifest();
        manifest.Load(async: false).GetAwaiter().GetResult();
        const string packaged = "FBLocalBundleInfoConfig";
        string file = ConfigUtils.GetFileName(packaged, manifest.GetConfigInfo(packaged)!.Hash);
        BundleInfoConfigDictT table =
            TableFile.Open<BundleInfoConfigDict>(File.ReadAllBytes(Path.Combine(ConfigUtils.BundleDataPath, file))).UnPack();
        table.Values!.RemoveAll(static row => row.Uid is "main" or "templates");
        foreach (BundleInfoConfigT row in table.Values)
            (row.BundleType, row.Version) = (BundleInfo.BundleTypeRemote, row.Version + 1);

        string name = ConfigUtils.GetKey<BundleInfoConfig>();
        Directory.CreateDirectory(ConfigUtils.PersistentDataPath);
        File.WriteAllBytes(
            Path.Combine(ConfigUtils.PersistentDataPath, ConfigUtils.GetFileName(name, hash)), table.SerializeToBinary());
        manifest.UpdateHash(name, hash);
        manifest.Save();
    }

    private WebAnswer Answer(WebRequest request)
    {
        string bundle = request.Address[Address.Length..].Split('/', 2)[1];
        string path = Path.Combine(BundleLoadingSettings.StreamingAssetsPath, BundleLoadingSettings.FolderName, bundle);
        return Order(RequestCount++) switch
        {
            // Without an answer, the request waits until its time is over.
            Trouble.Slow => null!,
            Trouble.Gone => WebAnswer.Failed("Nobody there"),
            Trouble.Wrong => Good(File.ReadAllBytes(path)[..^9]),
            Trouble.Missing => new WebAnswer(WebResult.ProtocolError) { StatusCode = 404, Error = "HTTP/1.1 404 Not Found" },
            _ => Good(File.ReadAllBytes(path)),
        };

        static WebAnswer Good(byte[] data) => new(WebResult.Success) { StatusCode = 200, Data = data };
    }
}
