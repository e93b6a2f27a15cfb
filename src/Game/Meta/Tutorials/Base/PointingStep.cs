using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.Tutorials.Highlighting;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>A step that dims the screen, lifts one element above the dimmer, points at it and says something about it.</summary>
public abstract class PointingStep : BaseStep
{
    /// <summary>Holds the dimmer and the speech.</summary>
    [Authored]
    internal SceneObject _dialogHolder = null!;

    [Authored]
    internal TutorialPointer _pointer = null!;

    [Authored]
    internal Vector2 _pointerOffset;

    /// <summary>Shows the dialog and the pointer until the next <see cref="BaseStep.Release"/>.</summary>
    /// <returns>The element; null if it is missing, in which case nothing is shown and the step ends.</returns>
    protected TutorialElementsHighlighter? PointAt(string elementType, SceneObject? dialog = null)
    {
        if (Highlight(elementType) is not { } element)
        {
            EndEarly();
            return null;
        }

        ShowHeld(dialog ?? _dialogHolder);
        ShowHeld(_pointer.SceneObject);
        _pointer.FollowTransform(element.Transform, _pointerOffset);
        AudioProxy.PlaySound(NarrativeSounds.BubbleWithCharacter);
        AwaitTaps();
        return element;
    }
}
