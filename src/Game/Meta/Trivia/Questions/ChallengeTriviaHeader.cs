/*
 * Fills the top of the challenge modal: the avatar, a speech bubble about the opponent's country
 * and the progress bar. Init has to run first, because the other methods read the rules and
 * locations from the manager it resolves. Setup picks the most detailed line that the country's
 * data allows, and SetupProgressBar is called separately as the round moves on.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Trivia.Challenges;
using Tilewind.Meta.Trivia.Lists;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Shows the opponent, a fact about their country if one is known, and the rounds of the challenge.</summary>
public sealed class ChallengeTriviaHeader : QzvComponent
{
    [Authored]
    internal AsyncAvatar _avatar = null!;

    [Authored]
    internal TriviaProgressBar _progressBar = null!;

    [Authored]
    internal SceneObject _speechBubble = null!;

    [Authored]
    internal LocalizedTextPro _speechBubbleText = null!;

    private ChallengeTriviaManager _challengeTriviaManager = null!;
    private ILocalizationManager _localizationManager = null!;

    public void Init(IContext context)
    {
        _challengeTriviaManager = context.Resolve<ChallengeTriviaManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        // This is an integer half: a maximum progress of 10 gives the bar 5.
        _progressBar.SetMultipliers(_challengeTriviaManager.Rules.ChallengeTriviaMaxProgress / 2);
    }

    /// <param name="cache">Keeps the choice of the fact, so that it stays the same for the whole challenge.</param>
    public void Setup(ActiveChallengeData challenge, PBChallengeTriviaCache cache)
    {
        _avatar.Setup(new AvatarInfo(challenge.AvatarUrl, challenge.CountryCode));
        string countryId = ChallengeLocations.CountryPrefix + challenge.CountryCode;
        // A country without a text of its own hides the bubble, and the old text can stay since
        // nobody sees it.
        bool isCountryKnown = _localizationManager.ContainsLocalizableText(countryId);
        _speechBubble.SetActive(isCountryKnown);
        if (!isCountryKnown)
            return;

        // Escaped so that markup characters in a player's name show as plain text.
        string name = RichText.Escape(challenge.PlayerName);
        string country = _localizationManager.getLocalizedText(countryId);
        // A location that is missing or has no facts gets the line with only the name and country.
        // Past this point KnownForLength is at least 1, which the draw below relies on.
        if (_challengeTriviaManager.Locations.Find(challenge.CountryCode) is not { KnownForLength: > 0 } location)
        {
            _speechBubbleText.SetTextId("CHALLENGE_TRIVIA_FROM", [name, country]);
            return;
        }

        // A stored index is kept while it fits the list. With 3 facts, 2 stays, while -1 or 3 is
        // replaced by a new draw and written back to the caller's cache.
        if (cache.KnownForIndex < 0 || cache.KnownForIndex >= location.KnownForLength)
            cache.KnownForIndex = RandomSeeds.Next(location.KnownForLength);

        string fact = _localizationManager.getLocalizedText(location.KnownFor(cache.KnownForIndex) ?? "");
        _speechBubbleText.SetTextId("CHALLENGE_TRIVIA_KNOWN_FOR", [name, country, fact]);
    }

    public void SetupProgressBar(int progress, bool instant) =>
        _progressBar.SetProgress(progress, _challengeTriviaManager.Rules.ChallengeTriviaMaxProgress, instant);
}
