using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Episodes.Journal;

internal static class PhotographLook
{
    /// <summary>The height of a scene's snapshot for each unit of its width.</summary>
    private const float SnapshotRatio = 1290f / 1080;
    private const float Border = 32;

    /// <summary>
    /// A place for a scene's snapshot on a white card, whose lower border is wider by <paramref name="footHeight"/>.
    /// </summary>
    public static UiImage Photograph(
        this UiBuilder ui, SceneObject parent, string name, float width, float footHeight = 0, Vector2? at = null)
    {
        var picture = new Vector2(width, width * SnapshotRatio);
        Vector2 size = picture + new Vector2(2 * Border, (2 * Border) + footHeight);
        SceneObject card = ui.Piece(parent, name, "row", size, at).SceneObject;
        UiImage photograph =
            ui.Image(card, "Picture", LookPictures.Find("photo"), picture, new Vector2(0, (footHeight / 2) + 3));

        // The clip also smooths the edges, which are jagged on a tilted card.
        photograph.SceneObject.Add<UiClip>(static clip => (clip.Radius, clip.Insets) = (12, new Edges(2, 2, 2, 2)));
        return photograph;
    }
}
