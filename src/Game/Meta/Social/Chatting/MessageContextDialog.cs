using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>Lifts a message above a dimmer and offers its actions. A tap anywhere else closes it.</summary>
public sealed class MessageContextDialog : QzvComponent
{
    private const float Gap = 24;

    /// <summary>How far above and below the middle of the screen the message and its actions may reach.</summary>
    private const float Reach = 680;

    [Authored]
    private UiButton _closeButton = null!;

    [Authored]
    private SceneObject _stage = null!;

    [Authored]
    private MessageActionsDialog _actions = null!;

    private BaseMessageView? _messageView;

    public bool IsShown => SceneObject.ActiveSelf;

    public void Hide()
    {
        if (_messageView.IsAlive())
        {
            _messageView!.Body.Transform.SetParent(_messageView.Transform, keepWorldPlace: false);
            _messageView.Body.Transform.PlaceAt(0, 0, TeamLook.RowWidth, _messageView.Height);
        }
        else
        {
            _messageView?.Body.OrNull()?.Destroy();
        }

        _messageView = null;
        SceneObject.SetActive(false);
    }

    internal static MessageContextDialog Build(UiBuilder ui, SceneObject root)
    {
        SceneObject overlay = ui.Object(root, "MessageContext");
        overlay.SetActive(false);
        return overlay.Add<MessageContextDialog>(dialog =>
        {
            SceneObject dimmer = ui.Dimmer(overlay).SceneObject;
            dialog._closeButton = dimmer.Add<UiButton>();
            dimmer.Add<InvokeButtonClickOnBackButtonPress>();
            dialog._stage = ui.Object(overlay, "Lifted", Vector2.Zero);
            dialog._stage.Add<UiGroup>(static group => group.BlocksPointer = false);
            dialog._actions = MessageActionsDialog.Build(ui, overlay);
        });
    }

    internal void Show(BaseMessageView view, ChatHandlers handlers)
    {
        SceneObject.SetActive(true);
        _messageView = view;
        view.Body.Transform.SetParent(_stage.Transform, keepWorldPlace: false);
        _closeButton.ReplaceOnClick(Hide);
        _actions.Setup(view.Message, handlers, Hide);
        RefreshPosition();
    }

    protected override void OnLateFrame()
    {
        if (_messageView.IsAlive())
            RefreshPosition();
        else
            Hide();
    }

    /// <summary>The message stays in its place, unless it or its actions would leave the panel; then the actions win.</summary>
    private void RefreshPosition()
    {
        Vector3 corner = Transform.ToLocal(_messageView!.Transform.Position);
        float below = _messageView.Height + Gap;
        float top = Math.Max(Math.Min(corner.Y, Reach), below + MessageActionsDialog.Height - Reach);
        ((UiRect)_stage.Transform).AnchoredPosition = new Vector2(corner.X, top);
        ((UiRect)_actions.Transform).AnchoredPosition = new Vector2(0, top - below - (MessageActionsDialog.Height / 2));
    }
}
