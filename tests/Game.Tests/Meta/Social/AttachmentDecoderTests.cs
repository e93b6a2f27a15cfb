/*
 * Checks how pictures are read for display and prepared for sending: turning, scaling,
 * transparency and the thinning of animated frames. Test pictures are drawn or assembled in
 * memory; for sending they pass through a temporary file, because OutgoingPicture reads from a
 * path. The results are judged by size, by a few chosen pixels and by frame times.
 */
using SkiaSharp;
using Tilewind.Meta.Social.Attachments;

namespace Tilewind.Tests.Meta.Social;

public class AttachmentDecoderTests
{
    /// <summary>
    /// The longest side allowed after decoding; the expected sizes below follow from it.
    /// </summary>
    private const int KeptSide = 1000;

    /// <summary>
    /// The 5000 by 4000 photo shrinks by 5 to 1000 by 800, and a quarter turn swaps the sides. The
    /// red corner starts at the top left and moves with the turn: orientation 6 takes it to the top
    /// right, at 799, 0.
    /// </summary>
    [Theory]
    [InlineData(1, 1000, 800, 0, 0)]
    [InlineData(3, 1000, 800, 999, 799)]
    [InlineData(6, 800, 1000, 799, 0)]
    [InlineData(8, 800, 1000, 0, 999)]
    public void A_large_photo_is_shown_upright_and_sent_smaller(byte orientation, int width, int height, int redX, int redY)
    {
        byte[] photo = TakePhoto(orientation);
        string path = Path.GetTempFileName();
        File.WriteAllBytes(path, photo);
        OutgoingPicture sent = OutgoingPicture.Read(path);
        // The file is gone before the content is checked, so Read must have loaded everything. Its
        // temporary name does not end in .jpg either, so the extension has to come from elsewhere.
        File.Delete(path);

        Assert.True(sent.Extension == ".jpg" && sent.Content.Length < photo.Length);
        // The photo still relies on its orientation tag, while the sent copy was encoded anew;
        // both must come out upright.
        foreach (byte[] file in (byte[][])[photo, sent.Content])
        {
            Assert.Equal((width, height), SizeOf(file));
            using var reader = PictureReader.TryOpen(file);
            using SKBitmap read = reader!.Read(KeptSide)!;
            // Ranges are used because JPEG is lossy. The opposite corner is navy, which has no
            // red.
            Assert.InRange(read.GetPixel(redX, redY).Red, 200, 255);
            Assert.InRange(read.GetPixel(width - 1 - redX, height - 1 - redY).Red, 0, 50);
        }
    }

    [Fact]
    public void A_wide_screenshot_is_scaled_down()
    {
        using var wide = new SKBitmap(9000, 45);
        wide.Erase(SKColors.Teal);
        using SKData file = wide.Encode(SKEncodedImageFormat.Png, 100);
        using var reader = PictureReader.TryOpen(file.ToArray());
        using SKBitmap read = reader!.Read(KeptSide)!;

        // Both sides shrink by 9, from 9000 by 45 to 1000 by 5. The last pixel is checked because
        // a rounding gap would show at the far edge.
        Assert.Equal((1000, 5, SKColors.Teal), (read.Width, read.Height, read.GetPixel(999, 4)));
    }

    [Fact]
    public void A_large_picture_stays_transparent_when_it_is_sent()
    {
        using var picture = new SKBitmap(4000, 40);
        picture.Erase(SKColors.Transparent);
        // One opaque pixel keeps the picture from being wholly transparent. The pixel checked
        // later is far from it and must keep an alpha of 0, which JPEG could not store.
        picture.SetPixel(0, 0, SKColors.Teal);
        string path = Path.GetTempFileName();
        using (SKData png = picture.Encode(SKEncodedImageFormat.Png, 100))
            File.WriteAllBytes(path, png.ToArray());

        byte[] sent = OutgoingPicture.Read(path).Content;
        File.Delete(path);
        using var reader = PictureReader.TryOpen(sent);
        using SKBitmap read = reader!.Read(KeptSide)!;
        Assert.Equal((1000, 0), (read.Width, read.GetPixel(500, 5).Alpha));
    }

    [Fact]
    public void A_GIF_of_1200_frames_plays_as_long_with_a_quarter_of_them()
    {
        byte[] header = Convert.FromHexString("47494638396101000100800000FFFFFF000000");
        byte[] frame = Convert.FromHexString("21F90400050000002C00000000010001000002024401" + "00");
        byte[] file = [.. header, .. Enumerable.Repeat(frame, 1200).SelectMany(static part => part), (byte)';'];

        List<DecodedFrame> frames = AttachmentDecoder.Decode(file, KeptSide)!;
        // Of 1200 frames 300 remain, yet the 60 seconds stay, so each kept frame has to take over
        // the time of those dropped: 0.2 seconds on average instead of 0.05. The sum is rounded
        // because the times are fractions.
        Assert.Equal((300, 60), (frames.Count, (int)Math.Round(frames.Sum(static part => part.Seconds))));
    }

    [Fact]
    public void Frames_of_a_GIF_that_are_taken_back_leave_no_trace()
    {
        byte[] header = Convert.FromHexString("47494638396102000100800000FFFFFF000000");
        byte[] white = Convert.FromHexString("21F90404050000002C0000000002000100000202040A00");
        byte[] blackLeftTakenBack = Convert.FromHexString("21F9040D050000002C000000000100010000" + "02024C0100");
        byte[] blackRight = Convert.FromHexString("21F90405050000002C010000000100010000" + "02024C0100");
        byte[][] pairs = [.. Enumerable.Repeat((byte[])[.. blackLeftTakenBack, .. blackRight], 1000)];
        using var reader = PictureReader.TryOpen([.. header, .. white, .. pairs.SelectMany(static pair => pair), (byte)';']);

        // One white frame and 1000 pairs make 2001, so the limit drops none. The pixels are taken
        // as each frame is handed out, before the next is read.
        SKColor[][] shown = [.. reader!.ReadFrames(KeptSide, mostFrames: 2001).Select(static part => part.Frame.Pixels)];
        Assert.Equal(2001, shown.Length);
        Assert.Equal([SKColors.Black, SKColors.Black], shown[^2]);
        // The left black pixel has been removed again, so the white of the first frame must show
        // through even after 1000 rounds.
        Assert.Equal([SKColors.White, SKColors.Black], shown[^1]);
    }

    private static (int Width, int Height) SizeOf(byte[] file)
    {
        // A still picture must decode to exactly one frame; a null result fails here too.
        DecodedFrame frame = Assert.Single(AttachmentDecoder.Decode(file, KeptSide)!);
        return (frame.Sprite.Page.Width, frame.Sprite.Page.Height);
    }

    /// <summary>A photo of 20 megapixels, whose stored pixels are red in their first corner.</summary>
    /// <param name="orientation">As the EXIF data names it; 6 was taken with the camera turned to the left.</param>
    private static byte[] TakePhoto(byte orientation)
    {
        using var picture = new SKBitmap(5000, 4000);
        picture.Erase(SKColors.Navy);
        using (var canvas = new SKCanvas(picture))
        {
            using var red = new SKPaint { Color = SKColors.Red };
            // A tenth of the width, so the corner pixel lies well inside the red even after
            // scaling.
            canvas.DrawRect(0, 0, 500, 500, red);
        }

        using SKData jpeg = picture.Encode(SKEncodedImageFormat.Jpeg, 90);
        byte[] exif =
            [.. "Exif\0\0II*\0"u8, 8, 0, 0, 0, 1, 0, 0x12, 1, 3, 0, 1, 0, 0, 0, orientation, 0, 0, 0, 0, 0, 0, 0];
        byte[] file = jpeg.ToArray();
        // The EXIF segment goes right after the two bytes that open a JPEG. Its length field
        // counts its own two bytes, 32 + 2 = 34 here, and the high byte is fixed at 0, so the
        // segment must stay below 256.
        return [.. file[..2], 0xff, 0xe1, 0, (byte)(exif.Length + 2), .. exif, .. file[2..]];
    }
}
