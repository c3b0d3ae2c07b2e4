/*
 * Payment alone changes state here; the other methods have empty bodies, so their order does not
 * matter.
 */
namespace Brenk;

/// <summary>Kept for its callers: it reports nothing, and only remembers the player's level.</summary>
public sealed class AnalyticsHttp
{
    /// <summary>
    /// 0 until the first Payment; the level given to Loggedin is not kept.
    /// </summary>
    public int level { get; private set; }

    public void Init(string appid, string channelId) { }
    public void StartUp() { }
    public void Register(string pid, string serverid) { }
    public void Loggedin(string pid, string serverid, int level) { }

    /// <summary>
    /// The last call wins, even with a lower level: 12, then 7, leaves 7.
    /// </summary>
    public void Payment(string transactionId, string paymentType, string currencyType, string currencyAmount,
        string virtualCoinAmount, string iapName, string iapAmount, int level) => this.level = level;

    public void SetEconomy(string itemName, string itemAmount, float itemTotalPrice) { }
    public void SetEvent(string eventName, Dictionary<string, string> customParams) { }
    public void Heartbeat() { }
}
