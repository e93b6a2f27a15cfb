namespace Engine.Web;

/// <summary>Carries requests to servers. It reports every failure in its answer and never throws for one.</summary>
public interface IWebTransport
{
    Task<WebAnswer> Send(WebRequest request, CancellationToken cancel);

    /// <summary>Holds the calling thread until the answer is there.</summary>
    WebAnswer SendAndHold(WebRequest request);
}
