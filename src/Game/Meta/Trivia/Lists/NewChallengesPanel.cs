/*
 * Fills a SectionList with up to three titled groups of players, in a fixed order, and hands every
 * row the same selection callback. Each Setup rebuilds the whole list.
 */
using Tilewind.Core.Components;
using Tilewind.Meta.Trivia.Globe;

namespace Tilewind.Meta.Trivia.Lists;

/// <summary>Lists the players who can be challenged: favourites, teammates and suggestions.</summary>
public sealed class NewChallengesPanel : QzvComponent
{
    [Authored]
    internal SectionList _list = null!;

    [Authored]
    internal NewChallengePlayerItem _itemTemplate = null!;

    public void Setup(IReadOnlyList<ChallengeInfo> players, Action<ChallengeInfo, Transform> onSelected)
    {
        // Returns the old rows to the list's pool; without this the new sections would follow the
        // old ones.
        _list.Clear();
        _list.ScrollToTop();
        // The three conditions exclude each other and leave nobody out, so a teammate who is also
        // a favourite appears under favourites only.
        Add("CHALLENGE_FAVORITES", static player => player.Favorite);
        Add("CHALLENGE_TEAM", static player => player is { Favorite: false, TeamMember: true });
        Add("CHALLENGE_SUGGESTED", static player => player is { Favorite: false, TeamMember: false });

        void Add(string titleId, Func<ChallengeInfo, bool> belongs) =>
            _list.AddSection(titleId, players.Where(belongs), _itemTemplate, (item, player) => item.Setup(player, onSelected));
    }
}
