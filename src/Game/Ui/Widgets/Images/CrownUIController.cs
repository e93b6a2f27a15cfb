using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Shows the crown of one of the first three places.</summary>
public sealed class CrownUIController : QzvComponent
{
    private const int LastRankWithCrown = 3;

    /// <summary>The crowns, beginning with that of the first place.</summary>
    [Authored]
    internal List<Sprite?> _crownSprites = [];

    [Authored]
    internal List<UiImage> _crownImages = [];

    /// <summary>Deactivates the object for a rank without a crown.</summary>
    public void Setup(int rank)
    {
        bool hasCrown = rank is >= 1 and <= LastRankWithCrown;
        SceneObject.SetActive(hasCrown);
        if (!hasCrown)
            return;

        foreach (UiImage image in _crownImages)
            image.Sprite = _crownSprites[rank - 1];
    }
}
