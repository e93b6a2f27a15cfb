namespace Tilewind.Meta.Scripting.Conditions;

/// <summary>The values of an objective that come with its condition. Expressions cannot read them.</summary>
public interface ILuaExpressionParams;
