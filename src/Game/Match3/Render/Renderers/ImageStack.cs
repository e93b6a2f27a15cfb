/*
 * Switches the objects of an array on or off by their index.
 */
namespace Tilewind.Match3.Render.Renderers;

/// <summary>A stack of sprites that each represent one hit.</summary>
internal static class ImageStack
{
    /// <summary>
    /// With three images, a count of 2 leaves 0 and 1 on; a count of 0 hides them all.
    /// </summary>
    public static void ShowFirst(this SceneObject[] images, int count)
    {
        for (int i = 0; i < images.Length; i++)
            images[i].SetActive(i < count);
    }

    /// <summary>
    /// An index outside the array, such as -1, hides them all.
    /// </summary>
    public static void ShowOnly(this SceneObject[] images, int index)
    {
        for (int i = 0; i < images.Length; i++)
            images[i].SetActive(i == index);
    }
}
