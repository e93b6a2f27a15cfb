/*
 * Builds the header, the menu and the panel area of the debug screen in OnCreated, then keeps one
 * child of the panel area active at a time. ShowPanel creates a panel and pushes it on a stack,
 * and OnBackClicked pops it; ShowTop then makes the active panel and the title follow the top of
 * the stack. The menu itself is not on the stack, so an empty stack means the menu. Init must come
 * after OnCreated, because ShowTop needs the objects that are made there.
 */
using System.Numerics;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Player.Views.Settings;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Debugging.Screen;

/// <summary>Shows the main menu of the debug screen, or the top one of a stack of open panels.</summary>
internal sealed class DebugScreenController : QzvComponent
{
    private const float HeaderHeight = 124;
    private const int MenuColumns = 2;

    private readonly UiBuilder _ui = new();
    /// <summary>
    /// The newest panel is on top. A panel gets in only after its Init has succeeded, and whoever
    /// pops it must destroy it.
    /// </summary>
    private readonly Stack<SceneObject> _panelsQueue = new();
    private SceneObject _panelsRoot = null!;
    private SceneObject _mainPanel = null!;
    private UiText _title = null!;
    private Action? _closeCallback;

    /// <summary>Gives the panels their services.</summary>
    public IContext Context { get; private set; } = null!;

    /// <summary>The quest that the objectives panel lists.</summary>
    public QuestConfig LastQuestConfig { get; set; }

    /// <summary>The objective that the actions panel lists.</summary>
    public QuestObjectiveConfig LastQuestObjective { get; set; }

    /// <summary>Shows the main menu. Back on that menu runs <paramref name="exitCallback"/>.</summary>
    public void Init(IContext context, Action exitCallback)
    {
        (Context, _closeCallback) = (context, exitCallback);
        ShowTop();
    }

    /// <summary>Opens a panel over the current one. An unknown id does nothing.</summary>
    public void ShowPanel(string panelId)
    {
        if (DebugPanels.Find(panelId) is not { } controller)
            return;

        // The id becomes the object's name, which ShowTop later displays as the title.
        SceneObject panel = _ui.Object(_panelsRoot, panelId);
        try
        {
            ((DebugPanelController)panel.Add(controller)).Init(this);
        }
        catch (Exception failure)
        {
            EngineLog.Warning("Failed to open debug panel: " + panelId);
            EngineLog.Exception(failure, this);
            // The failed panel has not been pushed yet, so the stack, the title and the panel the
            // user came from stay as they were.
            panel.DestroyNow();
            return;
        }

        _panelsQueue.Push(panel);
        ShowTop();
    }

    public void OnBackClicked()
    {
        if (_panelsQueue.TryPop(out SceneObject? panel))
        {
            panel.Destroy();
            ShowTop();
        }
        else
        {
            _closeCallback?.Invoke();
        }
    }

    protected override void OnCreated()
    {
        DebugLayout.Plate(SceneObject, "Ground", DebugLayout.Ground);
        _panelsRoot = _ui.Object(SceneObject, "Panels");
        ((UiRect)_panelsRoot.Transform).Fill(top: HeaderHeight);
        _mainPanel = _ui.Object(_panelsRoot, "Debug");
        AddMenu(DebugRows.Scrolling(_mainPanel));

        _title = _ui.Text(
            SceneObject, "Title", "", HeaderHeight / 2, new Vector2(640, HeaderHeight), new Vector2(0, -HeaderHeight / 2));
        // With both anchors at the middle of the top edge, the offset of -62 counts from that
        // edge, which is half of the header's 124.
        _title.Rect.AnchorMin = _title.Rect.AnchorMax = new Vector2(0.5f, 1);
        _title.Color = DebugLayout.Accent;
        DebugLayout.Handle(
            SceneObject, "Back", new Vector2(0, 1), new Vector2(110, -HeaderHeight / 2), OnBackClicked, width: 180);
    }

    // The screens manager may keep the hidden view, but its panels must not go on listening.
    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Emptying the stack also makes the next ShowTop fall back to the main panel.
        while (_panelsQueue.TryPop(out SceneObject? panel))
            panel.Destroy();
    }

    private void AddMenu(DebugRows rows)
    {
        // Five panels would give lines of two, two and one, as the last chunk takes what is left.
        foreach ((string Id, Type Controller)[] panels in DebugPanels.Menu.Chunk(MenuColumns))
        {
            DebugRows line = rows.Line();
            // Each pass has its own id variable, so each button's callback keeps the id of its own
            // panel.
            foreach ((string id, _) in panels)
                line.Button(id, () => ShowPanel(id));
        }

        rows.Heading("Game");
        DebugRows actions = rows.Line();
        actions.Button("Settings", OnSettingsClicked);
        actions.Button("Unload assets and restart", OnTestAssetBundleClicked);
    }

    private void ShowTop()
    {
        // Children are compared with the top one by identity, so a popped panel that is still
        // among them is switched off too.
        SceneObject top = _panelsQueue.TryPeek(out SceneObject? panel) ? panel : _mainPanel;
        foreach (Transform child in _panelsRoot.Transform.Children)
            child.SceneObject.SetActive(child.SceneObject == top);

        _title.Text = top.Name;
    }

    /// <summary>
    /// Context is read at the click, so Init must have run by then. If no modal view comes back,
    /// nothing is shown.
    /// </summary>
    private void OnSettingsClicked() => Context.Resolve<IModalsBuilder>()
        .CreateModalView<SettingsModalController>(ModalsType.SettingsModal)?.ShowModal(ShowMode.Immediate);

    private void OnTestAssetBundleClicked()
    {
        Context.Resolve<IAssetsManager>().ReleaseAssets();
        Context.Resolve<IRestartable>().Restart(logout: false);
    }
}
