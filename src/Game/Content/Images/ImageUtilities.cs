using System.Numerics;
using Engine.Web;
using Tilewind.App.Logging;

namespace Tilewind.Content.Images;

/// <summary>Tells the size of a picture from the first bytes of its file.</summary>
public static partial class ImageUtilities
{
    private const int ChunkSize = 1024;
    private const int MaxChunks = 12;
    private const int PartialContent = 206;

    /// <summary>Loads no more of the picture than it takes; (0, 0) when its size can't be told.</summary>
    public static async Task<Vector2> GetWebDimensions(string uri, CancellationToken cancel = default)
    {
        byte[] known = [];
        for (int chunk = 0; ; chunk++)
        {
            (byte[] received, bool mayFollow) = await GetSomeBytes(uri, known.Length, cancel);
            known = [.. known, .. received];
            try
            {
                using BinaryReader reader = new(new MemoryStream(known));
                return GetDimensions(reader);
            }
            catch (Exception failure) when (failure is EndOfStreamException or ArgumentException)
            {
                if (chunk == MaxChunks - 1)
                {
                    QzvDebug.LogError(LogCat.Resources, $"Failed to decode format in {chunk} iterations, Exception: {failure}");
                    mayFollow = false;
                }

                if (!mayFollow)
                    return Vector2.Zero;
            }
        }
    }

    /// <summary>The next bytes, none when the server doesn't answer, and whether there may be more after them.</summary>
    private static async Task<(byte[] Received, bool MayFollow)> GetSomeBytes(string uri, int start, CancellationToken cancel)
    {
        using WebRequest request = new(uri) { Range = (start, start + ChunkSize - 1) };
        if (await request.Send(cancel) != WebResult.Success)
            return ([], false);

        // A server that knows no parts sends the whole file each time.
        bool isPart = request.StatusCode == PartialContent;
        return (request.Data, isPart && request.Data.Length == ChunkSize);
    }
}
