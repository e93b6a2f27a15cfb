using System.Security.Cryptography;
using System.Text;
using Engine.Web;
using StbImageWriteSharp;

namespace Tilewind.DevTools.Gallery.Widgets;

/// <summary>Stands in for the web on gallery pages: it answers every address with a symmetric pattern of its own.</summary>
internal sealed class AvatarServer : IWebTransport
{
    private const int Cells = 7;
    private const int CellPixels = 16;
    private const int Side = Cells * CellPixels;
    private const int Channels = 3;
    private const byte Paper = 245;

    public async Task<WebAnswer> Send(WebRequest request, CancellationToken cancel)
    {
        await Frames.Next(CancellationToken.None);
        return SendAndHold(request);
    }

    public WebAnswer SendAndHold(WebRequest request) => new(WebResult.Success) { StatusCode = 200, Data = Draw(request.Address) };

    private static byte[] Draw(string address)
    {
        // The first bytes of the hash are the colour, the others say which cells have it.
        byte[] hash = SHA256.HashData(Encoding.UTF8.GetBytes(address));
        var pixels = new byte[Side * Side * Channels];
        for (int i = 0; i < pixels.Length; i++)
        {
            (int y, int x) = Math.DivRem(i / Channels, Side);
            int cell = (y / CellPixels * 4) + Math.Abs((x / CellPixels) - (Cells / 2));
            pixels[i] = hash[Channels + cell] % 2 == 0 ? hash[i % Channels] : Paper;
        }

        using var file = new MemoryStream();
        new ImageWriter().WritePng(pixels, Side, Side, ColorComponents.RedGreenBlue, file);
        return file.ToArray();
    }
}
