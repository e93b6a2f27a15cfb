using Engine.Web;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Hosting;

namespace Tilewind.DevTools.Journeys;

/// <summary>A stand-in behind real HTTP, for journeys. Pass <see cref="Connect"/> as the preparation of every start.</summary>
/// <remarks>
/// A journey's frames run far faster than the network. So frames wait for each answer, except where the server holds it back: a
/// held real-time request only slows them down, and an ordered silence ends by the game's time.
/// </remarks>
internal sealed class LoopbackServer : TimeProvider, IWebTransport, IDisposable
{
    private static readonly TimeSpan s_longestAnswer = TimeSpan.FromSeconds(20);
    private static readonly TimeSpan s_frameWhileHeld = TimeSpan.FromMilliseconds(2);

    private readonly string _folder = Directory.CreateTempSubdirectory("tilewind-server-").FullName;
    private readonly LoopbackHost _host;
    private TimeProvider _clock = System;

    public LoopbackServer() => _host = new LoopbackHost(StandInHost.Create(LoopbackHost.AddressOf(0), _folder, this));

    public StandInServer Server => _host.Server;

    public Faults Faults => Server.Faults;

    /// <summary>Set it together with an order of <see cref="Fault.NoAnswer"/>, so that frames don't wait for answers.</summary>
    public bool ExpectsSilence { get; set; }

    public void Connect()
    {
        _clock = GameLoop.Current.Clock;
        StandInHost.PointEmptyAddressesAt(Server.Address);
        WebRequest.Transport = this;
    }

    public override DateTimeOffset GetUtcNow() => _clock.GetUtcNow();

    public async Task<WebAnswer> Send(WebRequest request, CancellationToken cancel)
    {
        bool isPing = request.Method == "HEAD";
        bool isSilent = isPing ? Faults.IsOffline : ExpectsSilence;
        bool isHeld = request.Body.AsSpan().IndexOf("\"Poll\""u8) >= 0;
        double deadline = isSilent ? FrameTime.UnscaledNow + request.TimeoutSeconds : double.MaxValue;

        // The copy has no time-out in real time, which a busy machine could exceed.
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        var copy = new WebRequest(request.Address, request.Method) { Body = request.Body };
        foreach ((string name, string value) in request.Headers)
            copy.WithHeader(name, value);

        Task<WebAnswer> answer = WebRequest.Network.Send(copy, stop.Token);
        TimeSpan patience = isSilent ? TimeSpan.Zero : isHeld ? s_frameWhileHeld : s_longestAnswer;
        await Frames.Until(() => answer.Wait(patience) || FrameTime.UnscaledNow >= deadline, Frames.BeyondScene);
        if (answer.IsCompleted)
            return await answer;

        stop.Cancel();
        return WebAnswer.Failed("Request timeout", timedOut: true);
    }

    public WebAnswer SendAndHold(WebRequest request) => WebRequest.Network.SendAndHold(request);

    public void Dispose()
    {
        _host.Dispose();

        // Waits for a call that is still writing.
        Server.Run(static _ => { });
        Directory.Delete(_folder, recursive: true);
    }
}
