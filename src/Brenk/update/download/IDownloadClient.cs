namespace Brenk;

/// <summary>One of the ways to fetch a file.</summary>
interface IDownloadClient
{
    /// <summary>Writes the file to its temporary place. Whatever hinders it is thrown; a cancellation says that nothing has come for too long.</summary>
    Task Fetch(DownloadInfo info);
}
