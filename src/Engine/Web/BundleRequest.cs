using Engine.Content;
using Engine.Loop;

namespace Engine.Web;

/// <summary>Brings a bundle from a server, or from the cache when it was downloaded before.</summary>
/// <param name="hash">The expected hash of the content; null for an unlisted bundle, which is not cached.</param>
public sealed class BundleRequest(string address, string? hash, double timeoutSeconds) : IDisposable
{
    private readonly WebRequest _request = new(address) { TimeoutSeconds = timeoutSeconds };
    private BundleFile? _kept;

    public bool IsCached => hash is not null && BundleCache.Contains(address, hash);

    public float Progress => _kept is null ? _request.Progress : 1;

    public int StatusCode => _request.StatusCode;

    public long ReceivedBytes => _request.ReceivedBytes;

    public string? Error => _request.Error;

    public bool TimedOut => _request.TimedOut;

    public async Task<WebResult> Send()
    {
        if (hash is not null)
            _kept = await Background.Run(() => BundleCache.Open(address, hash));

        return _kept is null ? await _request.Send() : WebResult.Success;
    }

    /// <summary>Fails when the content has another hash than the expected one.</summary>
    public async Task<BundleFile> TakeBundle() =>
        _kept ?? await Background.Run(
            () => hash is null ? BundleFile.Open(address, _request.Data) : BundleCache.Add(address, hash, _request.Data));

    public void Dispose() => _request.Dispose();
}
