namespace Tilewind.DevTools.RpcTester;

internal sealed class SyntaxErrorException(string message) : Exception(message);
