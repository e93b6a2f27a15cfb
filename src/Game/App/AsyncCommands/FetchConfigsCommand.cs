/*
 * Compares the hashes in a downloaded manifest with those of the local configurations and asks the
 * game server for the ones that differ. CommandExecutionStart reports success first and then
 * starts CheckManifestAsync, which runs on its own: FetchAsync downloads, Read unpacks, and
 * RequestChangedAsync compares and sends. A later failure therefore doesn't change the command's
 * status.
 */
using System.Globalization;
using System.IO.Compression;
using System.Text.Json;
using Engine.Web;
using Tilewind.App.Commands;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Backend.Rpc;
using Tilewind.Config.Loading;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Serialization;

namespace Tilewind.App.AsyncCommands;

/// <summary>Asks the configuration host which files have changed, and requests them from the game server.</summary>
public sealed class FetchConfigsCommand : CommandBase
{
    private const int RequestTimeout = 5;
    private const double PollInterval = 1;
    private const int HeaderLength = 2;
    private const int TrailerLength = 4;

    private IConfigsLoader _configLoader = null!;

    /// <summary>Sends the request without making the queue wait for the reply.</summary>
    protected override void CommandExecutionStart(IContext context)
    {
        _configLoader = context.Resolve<IConfigsLoader>();
        CurrentStatus = CommandStatus.Success;
        if (GameConstants.ConfigsCacheUrl.Length > 0)
            CheckManifestAsync().Forget();
    }

    private static string MakeAddress()
    {
        // The tick count makes the address differ from earlier ones, so a cache keyed by address
        // doesn't answer with an old manifest.
        long now = GameLoop.Current.Clock.GetLocalNow().Ticks;
        string file = $"{PlatformUtil.GetAppVersion()}-{PlatformUtil.GetPlatform()}";
        // The manifests folder is joined on directly, so the base address has to end with a slash.
        return string.Create(CultureInfo.InvariantCulture, $"{GameConstants.ConfigsCacheUrl}manifests/{file}.manifest?t={now}");
    }

    private static void LogError(string address, string? reason) =>
        QzvDebug.LogError(LogCat.Config, $"[Config] Error fetching config file from: {address}, {reason}");

    private async Task CheckManifestAsync()
    {
        string address = MakeAddress();
        try
        {
            if (await FetchAsync(address) is { } packed)
                await RequestChangedAsync(Read(packed));
        }
        catch (Exception failure) when (failure is InvalidDataException or JsonException or ArgumentException)
        {
            LogError(address, failure.Message);
        }
    }

    /// <summary>Downloads the address, or returns null. A host that can't be reached is no error.</summary>
    private static async Task<byte[]?> FetchAsync(string address)
    {
        // Checks at waited 0, 1, 2, 3, 4 and 5; if the sixth check still finds no connection, the
        // download is given up without a log entry.
        for (double waited = 0; !ConnectivityStatusManager.ConnectivityReachable; waited += PollInterval)
        {
            if (waited >= RequestTimeout)
                return null;

            await Frames.Delay(PollInterval);
        }

        using var request = new WebRequest(address) { TimeoutSeconds = RequestTimeout };
        // Asks for the body without a content encoding, because Read cuts the packed bytes at
        // fixed positions.
        request.WithHeader("Accept-Encoding", "identity");
        if (await request.Send() == WebResult.Success)
            return request.Data;

        if (request.Result == WebResult.ProtocolError)
            LogError(address, request.Error);

        return null;
    }

    /// <summary>Reads the manifest, which maps each configuration's name to its file's hash.</summary>
    private static Dictionary<string, ManifestEntry> Read(byte[] packed)
    {
        if (packed.Length < HeaderLength + TrailerLength)
            throw new InvalidDataException("The manifest is cut off");

        // DeflateStream expects bare deflate data, so 2 bytes in front and 4 at the end are left
        // out: of 100 bytes, the 94 from offset 2 are read.
        using var body = new MemoryStream(packed, HeaderLength, packed.Length - HeaderLength - TrailerLength);
        using var text = new DeflateStream(body, CompressionMode.Decompress);
        return JsonSerializer.Deserialize<Dictionary<string, ManifestEntry>>(text, GameJson.Options) ?? [];
    }

    private async Task RequestChangedAsync(Dictionary<string, ManifestEntry> manifest)
    {
        // The text configuration of the system language is checked too, besides those that the
        // loader lists.
        IEnumerable<string> names = _configLoader.GetConfigsToLoad()
            .Select(static resolver => resolver.GetName())
            .Append(LanguageHelper.GetSystemLanguageTextConfigName());

        var changed = new Dictionary<string, string>();
        foreach (string name in names)
        {
            // A configuration without local info yields a null hash and so counts as changed.
            // Names that the manifest lacks are skipped.
            if (manifest.TryGetValue(name, out ManifestEntry? entry)
                && _configLoader.GetManifestConfigInfo(name)?.Hash != entry.Hash)
                changed[name] = entry.Hash;
        }

        // With nothing changed, no request is sent. The qualified name picks the RPC command
        // instead of this class.
        if (changed.Count > 0)
            await RpcCommands.SendAsync<Backend.Rpc.FetchConfigsCommand>(changed);
    }

    private sealed record ManifestEntry(string Hash);
}
