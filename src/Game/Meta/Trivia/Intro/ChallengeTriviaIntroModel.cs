/*
 * Ties the shared intro model to the challenges: it names the config to show, and its info button
 * opens the tutorial through the manager's modals.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.DiscoBalls;

namespace Tilewind.Meta.Trivia.Intro;

/// <summary>The intro of the challenges, with the wins towards the first one.</summary>
public sealed class ChallengeTriviaIntroModel(Action<bool>? closeCallback) : SdbIntroModel(closeCallback)
{
    private ChallengeTriviaManager _challengeTriviaManager = null!;

    public override string ConfigName => ChallengeTriviaIntroConfig.Name;

    public override string Name => nameof(ChallengeTriviaIntroModel);

    public override void InitializeByContext(IContext context) =>
        _challengeTriviaManager = context.Resolve<ChallengeTriviaManager>();

    /// <summary>
    /// Passes on the inherited handler for the tutorial being hidden. Needs InitializeByContext to
    /// have run.
    /// </summary>
    public override void InfoButtonHandler() => _challengeTriviaManager.Modals.ShowTutorialModal(TutorialModalHiddenHandler);
}
