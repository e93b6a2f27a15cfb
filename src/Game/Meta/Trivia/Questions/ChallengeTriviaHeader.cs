using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Trivia.Challenges;
using Tilewind.Meta.Trivia.Lists;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Shows the opponent, a fact about their country, and the rounds of the challenge.</summary>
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
        _progressBar.SetMultipliers(_challengeTriviaManager.Rules.ChallengeTriviaMaxProgress / 2);
    }

    /// <param name="cache">Keeps the choice of the fact, so that it stays the same for the whole challenge.</param>
    public void Setup(ActiveChallengeData challenge, PBChallengeTriviaCache cache)
    {
        _avatar.Setup(new AvatarInfo(challenge.AvatarUrl, challenge.CountryCode));
        if (_challengeTriviaManager.Locations.Find(challenge.CountryCode) is not { KnownForLength: > 0 } location)
        {
            _speechBubble.SetActive(false);
            return;
        }

        if (cache.KnownForIndex < 0 || cache.KnownForIndex >= location.KnownForLength)
            cache.KnownForIndex = RandomSeeds.Next(location.KnownForLength);

        _speechBubbleText.FormatSetArgs(
            RichText.Escape(challenge.PlayerName),
            _localizationManager.getLocalizedText(ChallengeLocations.CountryPrefix + challenge.CountryCode),
            _localizationManager.getLocalizedText(location.KnownFor(cache.KnownForIndex) ?? ""));
        _speechBubble.SetActive(true);
    }

    public void SetupProgressBar(int progress, bool instant) =>
        _progressBar.SetProgress(progress, _challengeTriviaManager.Rules.ChallengeTriviaMaxProgress, instant);
}
