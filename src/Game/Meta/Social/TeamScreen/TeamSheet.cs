using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Ui;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>An overlay inside the team screen, built by <see cref="TeamLook.Sheet"/>.</summary>
public abstract class TeamSheet : ContextedUiBehaviour
{
    private const float OpeningScale = 0.85f;
    private const double OpeningSeconds = 0.3;

    [Authored]
    internal SceneObject _panel = null!;

    [Authored]
    internal UiButton _closeButton = null!;

    public bool IsShown => SceneObject.ActiveSelf;

    public void Show()
    {
        if (IsShown)
            return;

        SceneObject.SetActive(true);
        _panel.StopTweens();
        Tweens.Value(OpeningScale, 1, OpeningSeconds, scale => _panel.Transform.LocalScale = new Vector3(scale), _panel)
            .WithEase(Ease.OutBack);
    }

    public virtual void Hide() => SceneObject.SetActive(false);

    protected override void OnCreated()
    {
        base.OnCreated();
        _closeButton.ReplaceOnClick(Close);
    }

    protected override void InitWithContextInternal(IContext context)
    {
    }

    /// <summary>Answers the close button and the back key.</summary>
    protected virtual void Close() => Hide();
}
