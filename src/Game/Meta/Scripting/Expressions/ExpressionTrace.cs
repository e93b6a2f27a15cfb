using Tilewind.App.Logging;

namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>The log of a verbose evaluator. Others have none, so that no line is even formatted.</summary>
internal sealed class ExpressionTrace
{
    public void Write(string line) => QzvDebug.Log(LogCat.Lua, line);
}
