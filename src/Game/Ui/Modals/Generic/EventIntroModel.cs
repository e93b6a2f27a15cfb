using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>The base of the intros of timed events, whose primary button needs a connection and leaves the modal open.</summary>
public abstract class EventIntroModel : GenericInfoModel, IContextInitializable
{
    protected const string GenericStartLoc = "GENERIC_START_BUTTON";
    protected const string GenericPlayLoc = "GENERIC_PLAY_BUTTON";
    private const string OfflineEventStartLoc = "OFFLINE_EVENT_START";

    protected EventIntroModel(string? eventUid) => EventUid = eventUid;

    public override bool CloseOnPrimaryButton => false;

    protected IModalsBuilder ModalsBuilder { get; private set; } = null!;

    protected ILocalizationManager Localization { get; private set; } = null!;

    public virtual void InitializeByContext(IContext context)
    {
        ModalsBuilder = context.Resolve<IModalsBuilder>();
        Localization = context.Resolve<ILocalizationManager>();
    }

    /// <summary>An intro that is still open does not promise what is over.</summary>
    public override void OnTimeUp() => ModalView.SetDescription(Localization.getLocalizedText("START_LEVEL_EVENT_OVER"));

    /// <summary>Returns whether the internet is reachable. If it is not, a floating text tells the player.</summary>
    /// <param name="eventName">The event's name in the player's language.</param>
    protected bool CheckConnection(string eventName)
    {
        if (ConnectivityStatusManager.ConnectivityReachable)
            return true;

        ModalController.ShowFloatingText(OfflineEventStartLoc, eventName);
        return false;
    }

    /// <summary>Opens a tutorial once this intro has closed, and this intro again after it.</summary>
    protected void ShowTutorialAndReturn(GenericTutorialModel tutorial) =>
        ModalsBuilder.ShowTutorial(tutorial, ShowMode.Delayed, TutorialModalHiddenHandler);
}
