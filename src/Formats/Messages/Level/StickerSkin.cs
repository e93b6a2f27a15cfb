namespace Tilewind.Formats.Messages.Level;

/// <summary>How the sticker pieces of a level look.</summary>
public enum StickerSkin
{
    Crate = 0,
    Slate = 1,
}
