using System.Numerics;
using Engine.Motion;
using Tilewind.Backend.Chat;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.Reactions;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>Lifts a message above a dimmer, and offers its reactions and actions. A tap anywhere else closes it.</summary>
/// <remarks>While it is open, the message's list is locked and its body lies in the dialog.</remarks>
public sealed class MessageContextDialog : QzvComponent
{
    /// <summary>The room that is kept between the message and the top of its list's window.</summary>
    private const float TopMargin = 110;
    private const float BottomMargin = 200;

    /// <summary>How far below the middle of the screen the message may end, so that its actions stay on the panel.</summary>
    private const float LowestAnchor = -386;
    private const float HiddenScale = 0.6f;
    private const double ScrollSeconds = 0.3;
    private const double ShowSeconds = 0.25;
    private const double HideSeconds = 0.15;

    [Authored]
    private UiGroup _overlay = null!;

    [Authored]
    private UiButton _closeButton = null!;

    /// <summary>Holds the body of the selected message.</summary>
    [Authored]
    private UiRect _stage = null!;

    /// <summary>Holds the reactions and the actions, and hangs under the message.</summary>
    [Authored]
    private UiGroup _root = null!;

    [Authored]
    private ReactionsDialog _reactionsDialog = null!;

    [Authored]
    private MessageActionsDialog _messageActionsDialog = null!;

    private BaseMessageView? _messageView;
    private MessageList? _list;
    private bool _isIceBreakerAnswersScreen;

    public bool IsShown => SceneObject.ActiveSelf;

    /// <param name="isIceBreakerAnswersScreen">That list is not scrolled; a message at its end is moved up instead.</param>
    public void Setup(
        BaseMessageView view,
        bool isIceBreakerAnswersScreen,
        Action<ChatMessage, string> onReaction,
        MessageActionsDialog.Callbacks callbacks)
    {
        (_messageView, _isIceBreakerAnswersScreen) = (view, isIceBreakerAnswersScreen);
        _list = view.SceneObject.GetInParents<MessageList>()!;
        _list.IsLocked = true;
        _reactionsDialog.Setup(view.Message, onReaction);
        _messageActionsDialog.Setup(view.Message, view.IsOwn, callbacks.Then(AnimatedHide));
    }

    public void Show()
    {
        SceneObject.SetActive(true);
        _messageView!.Body.Transform.SetParent(_stage, keepWorldPlace: false);
        _root.BlocksPointer = true;
        SetPresence(0);
        Tweens.Value(0, 1, ShowSeconds, SetPresence, _root).WithEase(Ease.OutBack);
        if (!_isIceBreakerAnswersScreen)
            ScrollIntoMargins(_list!, _messageView);
        RefreshPosition();
    }

    public void AnimatedHide()
    {
        if (!IsShown || !_root.BlocksPointer)
            return;

        _root.BlocksPointer = false;
        _root.StopTweens();
        Tweens.Value(_root.Alpha, 0, HideSeconds, SetPresence, _root).WhenDone(Hide);
    }

    public void Hide()
    {
        _root.StopTweens();
        this.StopTweens();
        if (_messageView.IsAlive())
        {
            _messageView!.Body.Transform.SetParent(_messageView.Transform, keepWorldPlace: false);
            _messageView.Body.Transform.PlaceAt(0, 0, TeamLook.RowWidth, _messageView.Height);
        }
        else
        {
            _messageView?.Body.OrNull()?.Destroy();
        }

        _list.OrNull()?.IsLocked = false;
        (_messageView, _list) = (null, null);
        SceneObject.SetActive(false);
    }

    public void UpdateMessage(ChatMessage message) => _reactionsDialog.UpdateMessage(message);

    internal static MessageContextDialog Build(UiBuilder ui, SceneObject screen)
    {
        SceneObject holder = ui.Object(screen, "MessageContext");
        holder.SetActive(false);
        return holder.Add<MessageContextDialog>(dialog =>
        {
            dialog._overlay = ui.Object(holder, "Overlay").Add<UiGroup>();
            SceneObject dimmer = ui.Dimmer(dialog._overlay.SceneObject).SceneObject;
            dialog._closeButton = dimmer.Add<UiButton>();
            dimmer.Add<InvokeButtonClickOnBackButtonPress>();

            dialog._stage = (UiRect)ui.Object(holder, "Lifted", Vector2.Zero).Transform;
            dialog._stage.SceneObject.Add<UiGroup>(static group => group.BlocksPointer = false);

            SceneObject root = ui.Object(holder, "Root", Vector2.Zero);
            dialog._root = root.Add<UiGroup>();
            dialog._reactionsDialog = ReactionsDialog.Build(ui, root, new(0, -95));
            dialog._messageActionsDialog = MessageActionsDialog.Build(ui, root, new(0, -239));
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _closeButton.ReplaceOnClick(AnimatedHide);
    }

    protected override void OnLateFrame()
    {
        if (_messageView.IsAlive())
            RefreshPosition();
        else
            Hide();
    }

    /// <summary>If the message is too tall for both margins, the bottom margin wins.</summary>
    private void ScrollIntoMargins(MessageList list, BaseMessageView view)
    {
        float top = MessageList.TopOf(view);
        float lowest = top + view.Height + BottomMargin - list.WindowHeight;
        float end = Math.Max(lowest, Math.Min(list.ScrollOffset, top - TopMargin));
        Tweens.Value(list.ScrollOffset, end, ScrollSeconds, offset => list.ScrollOffset = offset, this).WithEase(Ease.InOutSine);
    }

    private void RefreshPosition()
    {
        Vector3 corner = Transform.ToLocal(_messageView!.Transform.Position);
        float anchor = Transform.ToLocal(_messageView.EmojisAnchor).Y;
        float lift = _isIceBreakerAnswersScreen ? Math.Max(0, LowestAnchor - anchor) : 0;
        _stage.AnchoredPosition = new Vector2(corner.X, corner.Y + lift);
        ((UiRect)_root.Transform).AnchoredPosition = new Vector2(0, anchor + lift);
    }

    /// <param name="share">From 0 for a closed dialog to 1 for an open one, and a little more while it springs open.</param>
    private void SetPresence(float share)
    {
        _overlay.Alpha = _root.Alpha = Math.Clamp(share, 0, 1);
        _root.Transform.LocalScale = new Vector3(float.Lerp(HiddenScale, 1, share));
    }
}
