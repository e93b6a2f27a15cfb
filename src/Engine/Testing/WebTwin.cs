using System.Text;
using Engine.Loop;
using Engine.Web;

namespace Engine.Testing;

/// <summary>A fake web transport: it records the requests and returns the answers that a test has set up.</summary>
public sealed class WebTwin : IWebTransport
{
    private static readonly WebAnswer s_nobody = WebAnswer.Failed("Cannot connect to destination host");
    private static readonly WebAnswer s_timeOut = WebAnswer.Failed("Request timeout", timedOut: true);

    private readonly List<(string Part, Func<WebRequest, WebAnswer?> Answer)> _answers = [];

    /// <summary>Every request so far.</summary>
    public List<WebRequest> Requests { get; } = [];

    /// <summary>Answers all addresses that contain the part. Later answers come before earlier ones.</summary>
    public void Answer(string part, byte[] data, int status = 200) => Answer(part, _ => Compose(data, status));

    public void Answer(string part, string text, int status = 200) => Answer(part, Encoding.UTF8.GetBytes(text), status);

    public void Answer(string part, Func<WebRequest, WebAnswer> answer) => _answers.Insert(0, (part, answer));

    /// <summary>Lets such requests wait until they are aborted or their time is over.</summary>
    public void Hang(string part) => _answers.Insert(0, (part, static _ => null));

    public async Task<WebAnswer> Send(WebRequest request, CancellationToken cancel)
    {
        WebAnswer? answer = Find(request);
        if (answer is not null)
        {
            await Frames.Next(Frames.BeyondScene);
            return answer;
        }

        double end = request.TimeoutSeconds > 0 ? FrameTime.UnscaledNow + request.TimeoutSeconds : double.MaxValue;
        await Frames.Until(() => cancel.IsCancellationRequested || FrameTime.UnscaledNow >= end, Frames.BeyondScene);
        return s_timeOut;
    }

    public WebAnswer SendAndHold(WebRequest request) => Find(request) ?? s_timeOut;

    private WebAnswer? Find(WebRequest request)
    {
        Requests.Add(request);
        int known = _answers.FindIndex(answer => request.Address.Contains(answer.Part, StringComparison.OrdinalIgnoreCase));
        return known < 0 ? s_nobody : _answers[known].Answer(request);
    }

    private static WebAnswer Compose(byte[] data, int status)
    {
        bool isGood = status < 400;
        return new WebAnswer(isGood ? WebResult.Success : WebResult.ProtocolError)
        {
            StatusCode = status,
            Data = data,
            Error = isGood ? null : $"HTTP/1.1 {status}",
        };
    }
}
