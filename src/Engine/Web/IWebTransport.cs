namespace Engine.Web;

/// <summary>Sends requests to servers. It reports every failure in its answer and never throws for one.</summary>
public interface IWebTransport
{
    Task<WebAnswer> Send(WebRequest request, CancellationToken cancel);

    /// <summary>Sends the request and blocks the calling thread until the answer arrives.</summary>
    WebAnswer SendAndHold(WebRequest request);
}
