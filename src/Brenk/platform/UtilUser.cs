namespace Brenk;

public static class UtilUser
{
    const string NotNewUser = "NotNewUser";

    extension(Util)
    {
        /// <summary>Whether the player has never had all files of the game.</summary>
        public static bool IsNewUser() => !Cache.Instance.ContainsKey(NotNewUser);

        public static void SetNotNewUser() => Cache.Instance.SaveStr(NotNewUser, "1");
    }
}
