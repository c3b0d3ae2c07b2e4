namespace Brenk;

public enum eHttpMethod
{
    Post,
    Get,
}
