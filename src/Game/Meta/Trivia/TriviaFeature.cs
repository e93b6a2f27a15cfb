/*
 * Registers the modals, managers, HUD entries and automatic popups of trivia with the app. The
 * overrides do not call one another; each only fills the builder or context that it is given. The
 * lambdas are factories, so a HUD reference or popup handler is made when the receiver calls them
 * and not during registration.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Trivia.Globe;
using Tilewind.Meta.Trivia.Hud;
using Tilewind.Meta.Trivia.Lists;
using Tilewind.Meta.Trivia.Questions;
using Tilewind.Services.Notifications.Reminders;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Trivia;

/// <summary>Daily trivia, trivia challenges and the globe on which opponents are picked.</summary>
internal sealed class TriviaFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        // Ties a modal type to its controller and to the interface of its view, so the presenter
        // in the modal's template has to implement that interface.
        modals.RegisterView<DailyTriviaController, IDailyTriviaViewPresenter>(ModalsType.DailyTrivia);
        modals.RegisterView<ChallengeTriviaController, IChallengeTriviaViewPresenter>(ModalsType.ChallengeTrivia);
        modals.RegisterView<ChallengeModalController, IChallengeViewPresenter>(ModalsType.ChallengeModal);
        modals.RegisterView<GlobeModalController, IGlobeViewPresenter>(ModalsType.GlobeModal);
    }

    public override void AddInitialManagers(IIncrementalContext context) =>
        context.AddServiceToRegister(new DailyTriviaServerDataHandler());

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        var daily = new DailyTriviaManager();
        context.AddServiceToRegister(daily);
        // The same object under a second type, so that reminders read the state of the running
        // manager.
        context.AddServiceToRegister<ITriviaReminderSource>(daily);
        context.AddHudAssetReference(static uid => new DailyTriviaHudAssetReference(uid));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.DailyTrivia, static services => new DailyTriviaModalPriorityHandler(services));

        var challenges = new ChallengeTriviaManager();
        context.AddServiceToRegister(challenges);
        // Again one object under two types: whoever asks for the offer gets the manager itself.
        context.AddServiceToRegister<IChallengeOffer>(challenges);
        context.AddHudAssetReference(static uid => new ZozaHudAssetReference(uid));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.ChallengeTriviaIntro, static services => new ChallengeTriviaIntroModalPriorityHandler(services));
    }
}
