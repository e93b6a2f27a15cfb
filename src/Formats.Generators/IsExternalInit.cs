namespace System.Runtime.CompilerServices;

// The compiler needs this type for records. .NET Standard 2.0, which generators are built for, does not have it.
internal static class IsExternalInit;
