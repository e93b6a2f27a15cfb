namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>Puts sprites that may be missing, or still loading, into images.</summary>
internal static class LoadedSprites
{
    /// <summary>Sets the sprite. Without one the image is disabled, since it would be drawn as a white box.</summary>
    public static void Show(this UiImage image, Sprite? sprite) => (image.Sprite, image.Enabled) = (sprite, sprite is not null);

    /// <param name="isStillWanted">Asked when the sprite arrives, so that a slow load does not replace a later one.</param>
    public static async Task ShowAsync(this UiImage image, Task<Sprite?> loading, Func<bool> isStillWanted)
    {
        Sprite? sprite = await loading;
        if (image.IsAlive() && isStillWanted())
            image.Show(sprite);
    }
}
