using System.Numerics;
using Engine.Values;

namespace Engine.Text;

/// <summary>Moves and tints one character of a text, in the text's own space.</summary>
internal readonly record struct CharacterChange(int Character, Matrix4x4 Move, Tint? Color);
