/*
 * Checks that a picture's size is read from its header, first from memory and then over a scripted
 * web that honours or ignores the requested range. Both tests share s_pictures, whose entries are
 * 300 by 200. The web test picks entries by index, so their order matters.
 */
using System.Numerics;
using Engine.Loop;
using Engine.Testing;
using Engine.Web;
using Tilewind.Content.Images;

namespace Tilewind.Tests.Content;

public class ImageUtilitiesTests
{
    /// <summary>
    /// The number 300 is written 44, 1 in little-endian formats and 1, 44 in big-endian ones. In
    /// the last two, a segment length of 0x232a (9002) or 0x9c42 (40002) counts its own two bytes,
    /// and pushes the size behind 9000 or 40000 bytes of filler.
    /// </summary>
    private static readonly byte[][] s_pictures =
    [
        [.. "BM"u8, .. new byte[16], 44, 1, 0, 0, 200, 0, 0, 0],
        [.. "GIF89a"u8, 44, 1, 200, 0],
        [137, 80, 78, 71, 13, 10, 26, 10, .. new byte[8], 0, 0, 1, 44, 0, 0, 0, 200],
        [255, 216, 255, 225, 0x23, 0x2a, .. new byte[9000], 255, 192, 0, 17, 8, 0, 200, 1, 44, 3],
        [255, 216, 255, 225, 0x9c, 0x42, .. new byte[40000], 255, 194, 0, 17, 8, 0, 200, 1, 44, 3],
    ];

    [Fact]
    public void The_size_stands_in_the_first_bytes() => Assert.All(s_pictures, static picture =>
    {
        using BinaryReader reader = new(new MemoryStream(picture));
        Assert.Equal(new Vector2(300, 200), ImageUtilities.GetDimensions(reader));
    });

    /// <summary>
    /// Picture 4 hides its size too deep for partial loading, giving width 0 and one error, but
    /// succeeds when the server sends the whole file.
    /// </summary>
    [Theory]
    [InlineData(3, true, 300, 0)]
    [InlineData(4, true, 0, 1)]
    [InlineData(4, false, 300, 0)]
    public void Only_so_much_of_a_picture_is_loaded(int picture, bool answersInParts, float width, int errors)
    {
        using TestStage stage = new();
        byte[] file = s_pictures[picture];
        stage.Web.Answer("picture", request => Answer(request, file, answersInParts));

        Vector2? size = null;
        Measure().Forget();

        Assert.True(stage.StepUntil(() => size is not null));
        Assert.Equal(width, size?.X);
        Assert.Equal(errors, stage.Errors.Count);
        Assert.InRange(stage.Web.Requests.Count, 1, 12);

        async Task Measure() => size = await ImageUtilities.GetWebDimensions("https://server.test/picture");
    }

    private static WebAnswer Answer(WebRequest request, byte[] file, bool inParts)
    {
        (long first, long? last) = request.Range!.Value;
        // The end of a range is inclusive, hence the added 1, and it may lie beyond the file,
        // hence the minimum.
        int end = Math.Min((int)last!.Value + 1, file.Length);
        return inParts
            ? new WebAnswer(WebResult.Success) { StatusCode = 206, Data = file[(int)first..end] }
            : new WebAnswer(WebResult.Success) { StatusCode = 200, Data = file };
    }
}
