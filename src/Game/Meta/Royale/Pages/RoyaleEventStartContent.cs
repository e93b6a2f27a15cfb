/*
 * Animates the gathering of a round's players. Setup fills the texts, hides the avatars and starts
 * the count at once, then waits for avatar names and pops the avatars up one after another. The
 * count and the avatars share _duration but not a clock, so a slow load delays only the avatars.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Core.Extensions;
using Tilewind.Player;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Royale.Pages;

/// <summary>Counts the players of a new round while their avatars appear.</summary>
public sealed class RoyaleEventStartContent : ContextedUiBehaviour
{
    private const float PopSeconds = 0.3f;

    [Authored]
    internal LocalizedTextPro _eventNameText = null!;

    [Authored]
    internal UiText _poolSize = null!;

    [Authored]
    internal UiText _playersCountText = null!;

    /// <summary>The seconds that the count takes.</summary>
    [Authored]
    internal float _duration = 1.6f;

    [Authored]
    internal AsyncAvatar[] _avatars = [];

    private BrainCloudAvatarsManager _avatarsManager = null!;

    public async Task Setup(RoyaleEvent royale)
    {
        // Comes first, because the avatars manager is needed below.
        LazyInit();
        _poolSize.Text = royale.PrizePoolSize.ToCurrency();
        _eventNameText.SetRawText(royale.MainTitle);
        // Hidden until their names have arrived, so that no empty avatar shows.
        foreach (AsyncAvatar avatar in _avatars)
            avatar.SceneObject.SetActive(false);

        int total = royale.TotalPlayers;
        // The cast cuts off fractions, so the full total appears only when the tween reaches its
        // end.
        Tweens.Value(0, total, _duration, count => _playersCountText.Text = $"{(int)count}/{total}", this).WithEase(Ease.OutQuad);

        List<string?> names = await _avatarsManager.GetNumberOfAvatars(_avatars.Length);
        // The page may have been closed during the wait.
        if (!this.IsAlive())
            return;

        for (int i = 0; i < _avatars.Length; i++)
        {
            AsyncAvatar avatar = _avatars[i];
            avatar.SceneObject.SetActive(true);
            avatar.Setup(new AvatarInfo(names[i], ""));
            avatar.Transform.LocalScale = Vector3.Zero;
            // Spreads the starts so that the last pop ends within _duration. With 18 avatars and
            // 1.6 s, the last starts after 1.3 * 17 / 18, about 1.23 s, and ends at about 1.53 s.
            avatar.Transform.ScaleTo(1, PopSeconds).WithEase(Ease.OutBack).After((_duration - PopSeconds) * i / _avatars.Length);
        }
    }

    protected override void InitWithContextInternal(IContext context) =>
        _avatarsManager = context.Resolve<BrainCloudAvatarsManager>();
}
