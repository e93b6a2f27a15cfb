/*
 * Fills the panel's two rows with pooled cards and takes them back. Setup walks the ranked
 * entries: those before the player go to the left holder, the player's entry to the fixed own
 * card, and later ones to the right holder. Cards in use wait in _activeProfileCards until Clear
 * calls ReturnCards. Setup does not return them itself, so Clear comes before the next Setup.
 */
using Tilewind.App.Constants;
using Tilewind.App.Logging;
using Tilewind.Levels.Screens;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Levels.Success;

// Cards are made once and used again.
public sealed partial class SocialCardsPanel
{
    private readonly Stack<ProfileCardWidget> _profileCardsPool = [];
    private readonly Stack<ProfileCardWidget> _activeProfileCards = [];
    private int _playSoundsFor;
    private bool _noItems;

    public void PrewarmPool(int count)
    {
        for (int i = 0; i < count; i++)
            _profileCardsPool.Push(MakeCard(_leftHolder));
    }

    /// <param name="resourceProvider">Has the crowns of the best three.</param>
    /// <param name="entries">Ordered by rank.</param>
    /// <param name="ownScore">Stands on the player's card.</param>
    public void Setup(Match3ResourceProvider resourceProvider, IReadOnlyList<LeaderboardItem> entries, int ownScore)
    {
        _skipped = false;
        string? ownUid = _accountManager.Profile?.Uid;
        if (string.IsNullOrEmpty(ownUid))
            QzvDebug.LogError(LogCat.Match3, "[SocialCardsPanel] No uid for local player found");

        _playSoundsFor = 0;
        _noItems = entries.Count == 0;
        if (_noItems)
        {
            // Without entries the player stands alone at rank 1, which also earns the card a
            // crown.
            var alone = new LeaderboardItem(GameConstants.DeduriAvatarUrl, ownScore, "Player", "") { Rank = 1 };
            _ownProfileCard?.Setup(resourceProvider, alone, isOwn: true, ownScore).Forget();
            return;
        }

        UiRect holder = _leftHolder;
        int siblingIndex = 0;
        for (int i = 0; i < entries.Count; i++)
        {
            if (!string.IsNullOrEmpty(ownUid) && entries[i].Uid == ownUid)
            {
                _ownProfileCard?.Setup(resourceProvider, entries[i], isOwn: true, ownScore).Forget();
                // From here on cards belong to the right row, and their sibling order starts again
                // at 0.
                holder = _rightHolder;
                siblingIndex = 0;
                // Counts the entries after the player: with 5 entries and the player at index 2,
                // it is 2.
                _playSoundsFor = entries.Count - i - 1;
                continue;
            }

            ProfileCardWidget card = _profileCardsPool.Count > 0 ? _profileCardsPool.Pop() : MakeCard(holder);
            card.Transform.SetParent(holder, keepWorldPlace: false);
            card.Transform.SiblingIndex = siblingIndex++;
            card.Setup(resourceProvider, entries[i], isOwn: false, ownScore: -1).Forget();
            card.SceneObject.SetActive(true);
            _activeProfileCards.Push(card);
        }
    }

    private ProfileCardWidget MakeCard(UiRect holder)
    {
        SceneObject card = Templates.Copy(_friendCardTemplate, holder);
        card.SetActive(false);
        return card.Get<ProfileCardWidget>()!;
    }

    private void ReturnCards()
    {
        while (_activeProfileCards.TryPop(out ProfileCardWidget? card))
        {
            // Clearing releases the crown and the provider before the card can be handed out
            // again.
            card.Clear();
            card.Transform.SetParent(_leftHolder, keepWorldPlace: false);
            card.SceneObject.SetActive(false);
            _profileCardsPool.Push(card);
        }
    }
}
