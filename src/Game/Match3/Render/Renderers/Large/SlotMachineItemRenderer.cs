using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A reel of a slot machine: pictures on a strip that turns behind a window.</summary>
public sealed class SlotMachineItemRenderer : QzvComponent
{
    /// <summary>The picture at which the reel comes to rest.</summary>
    public const int FinalSlotIndex = 4;

    private static readonly TileAsset[] s_rewards =
        [TileAsset.Bomb, TileAsset.Propeller, TileAsset.RowBreaker, TileAsset.ColumnBreaker, TileAsset.ColorBomb];

    /// <summary>The reel's symbols, in the order in which they come into the window.</summary>
    [Authored]
    internal WorldSprite[] _slotTokens = [];

    /// <summary>The distance from one symbol of the reel to the next.</summary>
    [Authored]
    internal float _distance = 1;

    public void ResetAllStates()
    {
        foreach (WorldSprite token in _slotTokens)
            token.SceneObject.SetActive(false);

        Turn(0);
    }

    /// <summary>Puts the reward where the reel comes to rest, and anything around it.</summary>
    public void SetFinalState(TileAsset reward, IReadOnlyDictionary<TileAsset, Sprite?> sprites)
    {
        for (int i = 0; i < _slotTokens.Length; i++)
        {
            TileAsset shown = i == FinalSlotIndex ? reward : s_rewards[ShowRandom.Between(0, s_rewards.Length)];
            WorldSprite token = _slotTokens[i];
            token.Sprite = sprites.GetValueOrDefault(shown);
            token.SceneObject.SetActive(token.Sprite is not null);
            token.Transform.LocalAngle = shown == TileAsset.ColumnBreaker ? 90 : 0;
        }
    }

    /// <summary>Scrolls the endless strip to an offset, measured in pictures.</summary>
    public void Turn(float pictures)
    {
        int count = _slotTokens.Length;
        for (int i = 0; i < count; i++)
        {
            float place = MathF.IEEERemainder(i - pictures, count);
            _slotTokens[i].Transform.LocalPosition = new Vector3(0, place * _distance, 0);
        }
    }
}
