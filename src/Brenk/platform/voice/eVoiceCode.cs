namespace Brenk;

/// <summary>How something about a voice message ended. Scripts get the names of failures.</summary>
public enum eVoiceCode
{
    Succ = 0,
    NoMicrophone = 1,
    NoEncoder = 2,
    BadName = 3,
    NoServer = 4,
    BadFile = 5,

    JoinedRoom = 8193,
    LeftRoom = 8198,
    MessageKeyApplied = 12289,
    UploadDone = 12293,
    DownloadDone = 12295,
    PlayDone = 12297,
    SpeechToTextDone = 16385,
}
