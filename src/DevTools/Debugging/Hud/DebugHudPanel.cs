/*
 * Gives developers a panel of shortcuts over the map: screens, the console, test rewards, stars,
 * modals and memory figures. Create builds the panel, its handle and an empty window for modal
 * lists; Init then supplies the context, which most rows need when they are pressed. Show and
 * Close switch the panel and its handle in opposite directions. The modal list is filled anew from
 * DebugModals, while the memory reporter and the speech bubble screen are made on first demand.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.App.Rewards;
using Tilewind.Core.Components;
using Tilewind.DevTools.Debugging.Consoles;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Popups;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Debugging.Hud;

/// <summary>The developers' panel over the map. While it is closed, only its handle shows.</summary>
internal sealed class DebugHudPanel : QzvComponent, IDebugHudPanel
{
    private const string ShowMemoryText = "Show Memory Usage";
    private const string HideMemoryText = "Hide Memory Usage";
    private const int ModalListColumns = 2;
    private const float ModalListFontSize = 28;

    private IContext _context = null!;
    private SceneObject _toggleArea = null!;
    private UiButton _showMemoryUsageButton = null!;
    private DebugRows _modalsList = null!;
    private MemoryReporter? _memoryReporter;
    /// <summary>
    /// May still refer to a destroyed screen, so it is tested with IsAlive and not against null.
    /// </summary>
    private SceneObject? _speechBubbleTestScreen;

    public static DebugHudPanel Create(SceneObject area)
    {
        area.Transform.MoveToFront();
        DebugHudPanel panel = new UiBuilder().Object(area, "DebugHudPanel").Add<DebugHudPanel>();
        panel.SceneObject.RaiseAboveScreen();
        // The handle is placed in the area and not in the panel, because it has to stay visible
        // while the panel is inactive.
        panel._toggleArea = DebugLayout.Handle(area, "Debug", Vector2.Zero, new Vector2(75, 470), panel.Show).SceneObject;
        // The row callbacks use _context and _modalsList, which are set only later, so they must
        // not run while the rows are being built.
        panel.AddRows(DebugRows.Window(panel.SceneObject, "Tools", width: 900));
        panel._modalsList = DebugRows.Window(panel.SceneObject, "Modals", width: 1040);
        panel._modalsList.SceneObject.SetActive(false);
        return panel;
    }

    public void Init(IContext context)
    {
        _context = context;
        // Create leaves the panel and its handle both active; this call brings them into the
        // closed state.
        Close();
    }

    private void AddRows(DebugRows rows)
    {
        AddPair("Debug screen", OnDebugButtonClicked, "Console", OnOpenConsoleClicked);
        rows.Command("Reward, as bomb:2", "Test reward", TestReward);
        rows.Command("Stars", "Add stars", AddStarsDebug);
        AddPair(
            "Globe",
            () => _context.Resolve<ChallengeTriviaManager>().Modals.ShowGlobeModal(onHide: null),
            "Challenges",
            () => _context.Resolve<ChallengeTriviaManager>().Modals.ShowChallengesModal(ShowMode.Delayed));
        // The entries are made anew at each press, so the list reflects the events available at
        // that moment.
        AddPair(
            "Tutorial modals",
            () => PopulateModalsList(new DebugModals(_context).TutorialModals()),
            "Info modals",
            () => PopulateModalsList(new DebugModals(_context).InfoModals()));
        DebugRows line = rows.Line();
        line.Button("Speech bubbles", ToggleSpeechBubbleTestScreen);
        _showMemoryUsageButton = line.Button(ShowMemoryText, ChangeMemoryStatsVisibility);
        rows.Button("Hide panel", Close);

        void AddPair(string leftText, Action left, string rightText, Action right)
        {
            DebugRows pair = rows.Line();
            pair.Button(leftText, left);
            pair.Button(rightText, right);
        }
    }

    private void Show()
    {
        SceneObject.SetActive(true);
        _toggleArea.SetActive(false);
    }

    private void Close()
    {
        SceneObject.SetActive(false);
        _toggleArea.SetActive(true);
    }

    private void OnDebugButtonClicked()
    {
        // The panel is raised above the screen, so left open it could cover the debug screen.
        Close();
        _context.Resolve<IScreensBuilder>().ShowScreen(ScreenType.DebugScreen, onScreenChange: null);
    }

    private void OnOpenConsoleClicked()
    {
        var dispatcher = _context.Resolve<IEventDispatcher>();
        // The console view flips its window on this message, so a second press hides the console
        // again. This panel stays open.
        dispatcher.TriggerEvent(dispatcher.GetMessage<OpenConsoleClicked>());
    }

    private void TestReward(UiInputField input)
    {
        // The parser logs a text that it rejects.
        if (RewardsUtility.FilterRewards(RewardsUtility.RewardStringToDict(input.Text)) is not { } reward)
            return;

        // The transaction and the modal get the same filtered reward, so what is shown is what was
        // earned.
        _context.Resolve<IWalletManager>().TransactionController
            .MakeTransaction(new Transaction().AddTag(TransactionTag.Debug).Earn(reward));
        _context.Resolve<IModalsBuilder>().ShowReward(
            new CurrenciesRewardViewModel { RewardDict = reward },
            _context.Resolve<IUIWalletManager>(),
            TransactionTag.Debug,
            ShowMode.Delayed);
    }

    private void AddStarsDebug(UiInputField input)
    {
        // Without a number in the field nothing changes.
        if (input.Number is not { } stars)
            return;

        var playerManager = _context.Resolve<IPlayerManager>();
        playerManager.AddStar(stars);
        playerManager.MarkDirty(force: false);
        // Comes after AddStar so that the top bar picks up the new count.
        _context.Resolve<GenericHudManager>().TopBarController.RefreshStarsWidget();
    }

    private void PopulateModalsList(IEnumerable<DebugModals.ModalData> modals)
    {
        // The tutorial and info lists share this window, so the rows of the previous one go first,
        // and the "Hide list" button is added again below.
        _modalsList.Clear();
        // Two buttons share a line: the 14 tutorial modals fill 7 lines, the 10 info modals 5. An
        // odd count would leave one button alone on the last line.
        foreach (DebugModals.ModalData[] pair in modals.Chunk(ModalListColumns))
        {
            DebugRows line = _modalsList.Line();
            foreach (DebugModals.ModalData modal in pair)
            {
                // A missing predicate yields null, which counts as showable; only an explicit
                // false does not.
                bool canBeShown = modal.CanBeShownPredicate?.Invoke() != false;
                UiButton button = line.Button(modal.Name, modal.ShowDelegate);
                // Red is only a hint from the time the list was filled. The button can still be
                // pressed, and its delegate looks for the event again.
                button.Face!.Color = canBeShown ? DebugLayout.FieldFace : DebugLayout.Red;
                button.Caption.FontSize = ModalListFontSize;
            }
        }

        _modalsList.Button("Hide list", () => _modalsList.SceneObject.SetActive(false));
        _modalsList.SceneObject.SetActive(true);
    }

    private void ChangeMemoryStatsVisibility()
    {
        if (_memoryReporter is null)
            _memoryReporter = MemoryReporter.Create();
        else
            _memoryReporter.SceneObject.FlipActive();

        // Read from the reporter's state after either branch, so the caption is right both for a
        // new reporter and for a flipped one.
        _showMemoryUsageButton.Caption.Text = _memoryReporter.SceneObject.ActiveSelf ? HideMemoryText : ShowMemoryText;
    }

    private void ToggleSpeechBubbleTestScreen()
    {
        // If the screen was destroyed elsewhere, this press opens a new one instead of destroying
        // it again.
        if (_speechBubbleTestScreen.IsAlive())
        {
            _speechBubbleTestScreen.Destroy();
            return;
        }

        _speechBubbleTestScreen = SpeechBubbleTestScreen.Create(_context.Resolve<PopupManager>().GetRootTransform());
        // Only opening closes the panel; the branch that destroys the screen leaves it as it is.
        Close();
    }
}
