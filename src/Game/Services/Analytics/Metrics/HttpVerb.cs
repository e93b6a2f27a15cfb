/*
 * Lists the HTTP methods that a recorded network request can have.
 */
namespace Tilewind.Services.Analytics.Metrics;

public enum HttpVerb
{
    GET = 0,
    POST = 1,
    PUT = 2,
    DELETE = 3,
    HEAD = 4,
    OPTIONS = 5,
    PATCH = 6,
}
