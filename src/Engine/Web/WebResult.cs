namespace Engine.Web;

/// <summary>How a web request ended.</summary>
public enum WebResult
{
    InProgress,
    Success,

    /// <summary>The server did not answer, or the answer broke off.</summary>
    ConnectionError,

    /// <summary>The server answered with an error.</summary>
    ProtocolError,

    /// <summary>The answer came but could not be taken.</summary>
    DataError,
}
