using Engine.Scene;

namespace Engine.Ui.Controls;

/// <summary>The base of controls: it answers touches and can be disabled.</summary>
public abstract class UiControl : Component
{
    [Authored]
    private bool _interactable = true;

    [Authored]
    private UiGraphic? _face;

    /// <summary>The control's own enabled flag; see also <see cref="AnswersTouches"/>.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;

            _interactable = value;
            OnInteractableChanged();
        }
    }

    /// <summary>The graphic that takes the touches.</summary>
    public UiGraphic? Face
    {
        get => _face.OrNull() ?? SceneObject.Get<UiGraphic>();
        set => _face = value;
    }

    public UiRect Rect => (UiRect)Transform;

    /// <summary>True while the control is active and neither it nor a group around it is switched off.</summary>
    public bool AnswersTouches
    {
        get
        {
            if (!_interactable || !ActiveAndEnabled)
                return false;

            for (Transform? place = Transform; place is not null; place = place.Parent)
            {
                if (place.SceneObject.Get<UiGroup>() is { Interactable: false, Enabled: true })
                    return false;
            }

            return true;
        }
    }

    protected virtual void OnInteractableChanged()
    {
    }
}
