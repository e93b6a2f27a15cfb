namespace Tilewind.LocalServer;

/// <summary>An HTTP request, as far as the server reads it.</summary>
/// <param name="Path">What follows the server's address.</param>
/// <param name="Signature">The header <see cref="SignatureHeader"/>, which calls of the backend service carry.</param>
public sealed record ServerRequest(string Method, string Path, byte[] Body, string? Signature = null)
{
    public const string SignatureHeader = "X-Signature";
}
