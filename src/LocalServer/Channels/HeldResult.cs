namespace Tilewind.LocalServer.Channels;

/// <summary>A handler's result that has no news, so that the host holds it back and asks again meanwhile.</summary>
internal sealed record HeldResult(object Data, double Seconds);
