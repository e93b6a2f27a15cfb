namespace Engine.Web;

/// <summary>Takes the body of an answer in place of the request's own buffer. It is called on the main thread.</summary>
public interface IWebReceiver
{
    void OnLength(long length);

    /// <summary>False refuses the data, which ends the request with a data error.</summary>
    bool OnData(byte[] data, int length);

    void OnCompleted();
}
