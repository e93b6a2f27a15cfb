/*
 * Sets the icon, the number and the tiled wall of a block that counts down. RefreshBadges picks
 * the icon by colour for a simple target and by target type for the others, with a fallback or
 * null where no sprite is found. RefreshWallTiles sizes the panel from one cell and lays out
 * images that stay in a list between calls, so it can run again for a block of another size.
 */
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Cells.Overlays;

public sealed partial class TntOverlayView
{
    /// <summary>The piece or thing that the block counts.</summary>
    [Authored]
    internal UiImage _targetImage = null!;

    [Authored]
    internal UiText _countText = null!;

    /// <summary>One cell of the block; the others are copies of it.</summary>
    [Authored]
    internal TntTiledImage _tiledImageTemplate = null!;

    [Authored]
    internal TntTargetSpriteMap[] _targetsSprites = [];

    /// <summary>The pieces by their colour.</summary>
    [Authored]
    internal TileViewData[] _colors = [];

    private readonly List<TntTiledImage> _tiledImagesInstances = [];

    private void RefreshBadges(TntTargetType target, TileKinds color, string countText)
    {
        _targetImage.Sprite = target == TntTargetType.Simple ? FindBadgeSprite(color) : FindTargetSprite(target);
        _countText.Text = countText;
    }

    /// <summary>
    /// An unknown colour is logged but still gets the first colour's sprite; with an empty _colors
    /// the result is null.
    /// </summary>
    private Sprite? FindBadgeSprite(TileKinds color)
    {
        if (Array.Find(_colors, data => data.TileKinds == color) is { } found)
            return found.Sprite;

        // A block without a colour counts all pieces.
        if (color > TileKinds.None)
            QzvDebug.LogError(LogCat.Match3, $"Color badge sprite not found for tileKinds: {color}");
        return _colors.FirstOrDefault()?.Sprite;
    }

    private Sprite? FindTargetSprite(TntTargetType target)
    {
        // Once a selector is there, a missing sticker variant gives null and does not fall through
        // to _targetsSprites.
        if (target == TntTargetType.Sticker && _resourceSelector is not null)
            return _resourceSelector.SelectedStickerVariant?.CurrentGoalSprite;

        if (target == TntTargetType.Litter && _resourceSelector is not null)
            return _resourceSelector.SelectedLitterVariant?.FullSprite;

        if (Array.Find(_targetsSprites, map => map.Target == target) is { } found)
            return found.Sprite;

        QzvDebug.LogError(LogCat.Match3, $"Target sprite not found for tntTarget: {target}");
        return null;
    }

    private void RefreshWallTiles(int sizeX, int sizeY)
    {
        Vector2 cell = Rect.Size;
        Vector2 size = new(sizeX, sizeY);
        _scaledPanel.SizeDelta = cell * size;
        _scaledPanel.AnchorMin = _scaledPanel.AnchorMax = size / 2;
        _scaledPanel.AnchoredPosition = Vector2.Zero;

        while (_tiledImagesInstances.Count < sizeX * sizeY)
            _tiledImagesInstances.Add(Templates.Copy(_tiledImageTemplate, _tiledImageTemplate.Transform.Parent, active: true));

        for (int i = 0; i < _tiledImagesInstances.Count; i++)
        {
            TntTiledImage image = _tiledImagesInstances[i];
            // Images left over from a larger block are switched off but kept for later.
            image.SceneObject.SetActive(i < sizeX * sizeY);
            // Rows count upwards from the bottom: in a block 3 wide and 2 high, image 4 is column
            // 1, row 1, so it spans (1/3, 1/2) to (2/3, 1) and has only a top edge.
            int column = i % sizeX;
            int row = i / sizeX;
            UiRect rect = (UiRect)image.Transform;
            rect.AnchorMin = new Vector2(column, row) / size;
            rect.AnchorMax = new Vector2(column + 1, row + 1) / size;
            rect.SizeDelta = rect.AnchoredPosition = Vector2.Zero;
            image.Refresh(row == sizeY - 1, column == sizeX - 1, row == 0, column == 0);
        }
    }
}
