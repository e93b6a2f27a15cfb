/*
 * Fills one leaderboard card and manages its crown, which is loaded on demand through a shared
 * resource provider. Setup writes the texts, drops an earlier crown and awaits SpawnCrownAsync for
 * the top ranks. The provider field also marks whom the card is serving: Clear sets it to null,
 * and a load that ends later sees the change and gives its crown back.
 */
using System.Globalization;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Levels.Screens;
using Tilewind.Meta.GameEvents;
using Tilewind.Player;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Levels.Success;

/// <summary>Shows one player's picture, rank, name and score. The top three get a crown.</summary>
public sealed class ProfileCardWidget : QzvComponent
{
    private const int LastCrownedPlace = 3;
    private const float CrownSoundDelay = 2;

    [Authored]
    internal AsyncAvatar? _asyncAvatar;

    [Authored]
    internal UiText _placeText = null!;

    [Authored]
    internal UiText _nameText = null!;

    [Authored]
    internal UiText _scoreText = null!;

    [Authored]
    internal Animator? _animator;

    [Authored]
    internal Transform _holderTransform = null!;

    private Match3ResourceProvider? _match3ResourceProvider;
    private SceneObject? _crownGo;
    private bool _isOwn;

    public static bool IsCrownable(int place) => place is >= 1 and <= LastCrownedPlace;

    /// <summary>Fills the card. Completes when its crown, if it has one, has loaded.</summary>
    public async Task Setup(Match3ResourceProvider resourceProvider, LeaderboardItem? entry, bool isOwn, int ownScore)
    {
        _match3ResourceProvider = resourceProvider;
        _isOwn = isOwn;
        if (entry is null)
        {
            QzvDebug.LogError(LogCat.Match3, "LeaderboardItem is null");
            return;
        }

        if (!_asyncAvatar.IsAlive())
        {
            QzvDebug.LogError(LogCat.Match3, "_avatarImage is not alive");
            return;
        }

        _asyncAvatar.Setup(new AvatarInfo(entry.Avatar, Country: null));
        _placeText.Text = entry.Rank.ToString(CultureInfo.InvariantCulture);
        _nameText.Text = entry.Name;
        // The player's card prefers the score passed in, but only above zero: with ownScore 0 it
        // shows the entry's own score.
        _scoreText.Text = (isOwn && ownScore > 0 ? ownScore : entry.Score).ToCurrency();
        ReleaseCrown();
        if (IsCrownable(entry.Rank))
            await SpawnCrownAsync(entry.Rank);
    }

    public void SetAnimatorTrigger(string trigger) => _animator.SafeSetTrigger(trigger);

    public void Clear()
    {
        // The crown goes first, because ReleaseCrown reaches the cache through the provider field
        // that the next line empties.
        ReleaseCrown();
        _match3ResourceProvider = null;
        _animator.OrNull()?.Rebind();
    }

    private async Task SpawnCrownAsync(int place)
    {
        Match3ResourceProvider provider = _match3ResourceProvider!;
        var template =
            await provider.CacheAndLoadAsync<SceneObject>(this, Match3ResKeys.ProfileCrown, AssetLoadPriority.InQueue);
        // The card may have been destroyed or cleared during the load. _crownGo is not set yet, so
        // ReleaseCrown could not return this crown.
        if (!this.IsAlive() || _match3ResourceProvider != provider)
        {
            provider.ReleaseCached(Match3ResKeys.ProfileCrown);
            return;
        }

        _crownGo = Templates.Copy(template, _holderTransform, active: true);
        _crownGo?.GetInChildren<CrownUIController>()?.Setup(place);
        if (_isOwn)
            Rx.Invoke(CrownSoundDelay, static _ => AudioProxy.PlaySound("CrownDropLevelSuccess"));
    }

    private void ReleaseCrown()
    {
        // Tests the plain reference, so the cached resource is released even if the crown object
        // was already destroyed; OrNull then guards the Destroy call.
        if (_crownGo is null)
            return;

        _match3ResourceProvider?.ReleaseCached(Match3ResKeys.ProfileCrown);
        _crownGo.OrNull()?.Destroy();
        _crownGo = null;
    }
}
