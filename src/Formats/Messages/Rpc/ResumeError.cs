namespace Tilewind.Formats.Messages.Rpc;

public enum ResumeError
{
    ResumeErrorNoError = 0,
    ResumeErrorUserDoesNotExist = 1,
}
