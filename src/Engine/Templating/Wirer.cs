/*
 * Walks the authored fields of a component and tries to fill the required ones that are null.
 * WireFields asks Make for a value by the field's type, and for objects and components Make looks
 * for a descendant with the field's name before it adds a child. A component made on the way is
 * wired in turn, so the walk goes on down through what it creates. One instance should serve a
 * whole template, since it counts the controls it has placed; a second one would start again at
 * the upper left corner.
 */
using System.Collections;
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Values;

namespace Engine.Templating;

/// <summary>Fills authored fields that the template left empty, so that a screen runs even when art is missing.</summary>
internal sealed class Wirer
{
    private const int ControlsInColumn = 12;

    private static readonly Vector2 s_controlSize = new(160, 96);

    /// <summary>
    /// Types of the components being made further up the call chain; FindOrAddComponent returns
    /// null for these.
    /// </summary>
    private readonly Stack<Type> _making = new();
    private int _controls;

    public void Wire(Component component) => WireFields(component, component.SceneObject);

    private static bool IsRecord(Type type) => type.IsDefined(typeof(AuthoredRecordAttribute), inherit: false);

    /// <summary>Finds the descendant that has a field's name, or adds a child of that name.</summary>
    private static SceneObject FindOrAddChild(SceneObject owner, string name, bool ui) =>
        Find(owner.Transform, name) ?? new SceneObject(name, owner.Transform, ui);

    /// <summary>
    /// Goes depth first, without testing the start itself, so a match below an earlier child wins
    /// over a later direct child.
    /// </summary>
    private static SceneObject? Find(Transform place, string name)
    {
        foreach (Transform child in place.Children)
        {
            if (child.Name == name)
                return child.SceneObject;

            if (Find(child, name) is { } below)
                return below;
        }

        return null;
    }

    /// <summary>
    /// Gives a generated component a fallback look. Images stay invisible, but controls must be usable or the player could get
    /// stuck, so they are labelled and placed in columns from the upper left corner.
    /// </summary>
    private void Dress(Component made, bool isNewObject)
    {
        if (made is UiGraphic graphic)
        {
            graphic.Alpha = 0;
            graphic.CatchesPointer = false;
        }

        if (made is not UiControl { Face: null } control || control.Transform is not UiRect rect)
            return;

        // A control on an object that was there before keeps its place and uses up no cell.
        if (isNewObject)
        {
            // Counts down the column, then to the right: control 0 goes to (0, 0), 11 to (0,
            // -1056) and 12 to (160, 0).
            var cell = new Vector2(_controls / ControlsInColumn, -(_controls % ControlsInColumn));
            _controls++;
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0, 1);
            rect.SizeDelta = s_controlSize;
            rect.AnchoredPosition = cell * s_controlSize;
        }

        // Added directly, without going through Dress, so this image stays visible.
        control.Face = made.SceneObject.Add<UiImage>(face => face.Color = Tint.White.WithAlpha(0.8f));
        new UiBuilder().Text(made.SceneObject, "Name", made.Name, 20).Color = Tint.Black;
    }

    /// <summary>
    /// The owner is passed separately because a record has no object of its own; its fields are
    /// looked up below the component that holds it.
    /// </summary>
    private void WireFields(object holder, SceneObject owner)
    {
        foreach (AuthoredField field in CopyPlan.Of(holder.GetType()).Fields)
        {
            object? value = field.Info.GetValue(holder);
            if (value is null)
            {
                if (field.IsOptional)
                    continue;

                value = Make(field.Info.FieldType, field.ChildName, owner);
            }
            else if (IsRecord(value.GetType()))
            {
                WireFields(value, owner);
            }
            else
            {
                continue;
            }

            // Also needed for a record that is a struct: GetValue gave a boxed copy, so what was
            // filled in reaches the holder only by being written back.
            field.Info.SetValue(holder, value);
        }
    }

    private object? Make(Type type, string name, SceneObject owner)
    {
        if (type == typeof(string))
            return "";

        if (type == typeof(Curve))
            return Curve.Straight;

        if (type.IsSZArray)
            return MakeArray(type.GetElementType()!, name, owner);

        if (type == typeof(SceneObject))
            return FindOrAddChild(owner, name, ui: false);

        if (type.IsAssignableTo(typeof(Transform)))
            return FindOrAddChild(owner, name, ui: type == typeof(UiRect)).Transform;

        if (type.IsAssignableTo(typeof(Component)))
            return FindOrAddComponent(type, name, owner);

        if (type.IsAssignableTo(typeof(IEnumerable)) && type.GetConstructor(Type.EmptyTypes) is not null)
            return Activator.CreateInstance(type);

        return IsRecord(type) ? MakeRecord(type, owner) : null;
    }

    /// <summary>Makes an array of the parts below the descendant that has the field's name, or else of one new part.</summary>
    /// <remarks>Only arrays of components are filled.</remarks>
    private Array MakeArray(Type element, string name, SceneObject owner)
    {
        object[] items = element.IsAssignableTo(typeof(Component)) ? MakeParts(element, name, owner) : [];
        // The array needs the field's own element type, or SetValue would reject it.
        Array array = Array.CreateInstance(element, items.Length);
        items.CopyTo(array, 0);
        return array;
    }

    private object[] MakeParts(Type element, string name, SceneObject owner)
    {
        if (Find(owner.Transform, name) is { } group)
        {
            List<Component> parts = group.GetAllInChildren<Component>(includeInactive: true).FindAll(element.IsInstanceOfType);
            // For a group without such parts, Make below finds the same object again and puts one
            // part on it.
            if (parts.Count > 0)
                return [.. parts];
        }

        return Make(element, name, owner) is { } only ? [only] : [];
    }

    private object MakeRecord(Type type, SceneObject owner)
    {
        object record = CopyPlan.Of(type).Create();
        WireFields(record, owner);
        return record;
    }

    private Component? FindOrAddComponent(Type type, string name, SceneObject owner)
    {
        // A row that contains rows of its own type would never end.
        if (_making.Contains(type))
            return null;

        bool needsRect = type.IsAssignableTo(typeof(UiGraphic)) || type.IsAssignableTo(typeof(UiControl));
        SceneObject? known = Find(owner.Transform, name);
        SceneObject child = known ?? new SceneObject(name, owner.Transform, needsRect);
        foreach (Component component in child.Components)
        {
            if (type.IsInstanceOfType(component))
                return component;
        }

        // For these two base types an image will do; any other abstract type gives null.
        if (type == typeof(UiGraphic) || type == typeof(Drawable))
            type = typeof(UiImage);

        if (type.IsAbstract)
            return null;

        _making.Push(type);
        bool wasActive = child.ActiveSelf;
        // Templates.Wire also takes live components, so the object is inactive until the new
        // component has its fields; otherwise it could wake with empty ones.
        child.SetActive(false);
        Component made = child.Add(type);
        // Dress acts only on a control whose Face is still null, so it runs before Wire could fill
        // it.
        Dress(made, isNewObject: known is null);
        Wire(made);
        child.SetActive(wasActive);
        _making.Pop();
        return made;
    }
}
