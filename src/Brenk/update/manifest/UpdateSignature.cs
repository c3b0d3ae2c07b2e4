using System.Security.Cryptography;

namespace Brenk;

/// <summary>
/// Makes sure that an update comes from its owner, where the game knows his key. The signature begins with a line that
/// holds the update's number, which is signed with the list: an older update than the newest one seen is refused.
/// </summary>
static class UpdateSignature
{
    public const string NewestKey = "UpdateNumber";

    /// <summary>Throws when the list is not to be trusted.</summary>
    public static void Check(byte[] list, byte[]? signature)
    {
        var end = Array.IndexOf(signature ?? [], (byte)'\n') + 1;
        if (end == 0 || !long.TryParse(signature.AsSpan(0, end - 1), out var number) || !IsSigned([.. signature.AsSpan(0, end), .. list], signature.AsSpan(end)))
            throw new InvalidDataException("The update's list of files is not signed by its owner.");

        var newest = long.TryParse(Preferences.GetText(NewestKey), out var seen) ? seen : 0;
        if (number < newest)
            throw new InvalidDataException($"The update {number} is older than {newest}, which was here before.");

        Preferences.Set(NewestKey, $"{number}");
        Preferences.Save();
    }

    static bool IsSigned(byte[] text, ReadOnlySpan<byte> signature)
    {
        using var key = ECDsa.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(Settings.UpdateKey), out _);
        return key.VerifyData(text, signature, HashAlgorithmName.SHA256, DSASignatureFormat.Rfc3279DerSequence);
    }
}
