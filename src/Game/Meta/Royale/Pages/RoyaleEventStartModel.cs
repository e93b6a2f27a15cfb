/*
 * Links the intro to the main modal: it fills the gathering page from the event given to it, and
 * hiding the page opens the event's main modal.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Royale.Pages;

/// <summary>The page on which the players of a new round gather. The main modal follows it.</summary>
public sealed class RoyaleEventStartModel : GenericTutorialModel, IContextInitializable
{
    private readonly RoyaleEvent _royaleEvent;
    private IRoyaleEventManager _royaleEventManager = null!;

    public RoyaleEventStartModel(RoyaleEvent royaleEvent) => (_royaleEvent, EventUid) = (royaleEvent, royaleEvent.Uid);

    public override string ConfigName => RoyaleEventStartConfig.Name;

    public void InitializeByContext(IContext context) => _royaleEventManager = context.Resolve<IRoyaleEventManager>();

    /// <summary>
    /// Setup waits for avatar names, so it is started without being awaited.
    /// </summary>
    public override void OnSetupContent(SceneObject content) =>
        content.Get<RoyaleEventStartContent>()?.Setup(_royaleEvent).Forget();

    /// <summary>
    /// The result is dropped: if the manager refuses, as it may while offline, nothing follows this
    /// page.
    /// </summary>
    public override void OnHide() => _royaleEventManager.ShowRoyaleEvent(_royaleEvent, processFirst: true);
}
