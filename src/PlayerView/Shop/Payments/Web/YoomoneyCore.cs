/*
 * Turns shop calls into signed JSON posts and gives their answers back through callbacks. The
 * public methods build a request record and pass it to Ask, which adds a random id, signs the body
 * with GetSign, posts it and checks the answer before any success callback runs. A failure at any
 * of these checks ends in onError with a text. Nothing about orders is remembered here: the caller
 * keeps track of what is open, paid or delivered.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Viruzurive.Core.Device;
using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Shop.Payments.Web;

/// <summary>
/// Talks to the server that takes payments in a browser. Requests are signed, and an answer only counts for the request that it belongs to.
/// </summary>
/// <param name="country">The player's country in two letters; empty while it is unknown.</param>
public sealed class YoomoneyCore(
    InstallationSettings settings,
    IWebRequest web,
    IUrlOpener urlOpener,
    ICoroutineStarter routines,
    IRandom<int> random,
    Func<string> country
) : ObjectUnderProfiler
{
    /// <summary>
    /// The payment states that the game acts on. PurchaseItem treats any other state as an error,
    /// and YoomoneyMarketService compares the inventory with the same two.
    /// </summary>
    public const string Pending = "PENDING",
        Success = "SUCCESS";

    private const string URL_GET_SHOP_ITEMS = "/shop_items",
        URL_NEW_PAYMENT = "/payment/new",
        URL_GET_INVENTORY = "/payment/my_nonconsumed",
        URL_CONSUME_ITEM = "/payment/mark_consumed";
    private const string SANBOX_PARAM = "?sandbox=true";
    private const string glyphs = "abcdefghijklmnopqrstuvwxyz0123456789";
    private const string UsualCountry = "RU";
    private const int ProviderId = 931;

    /// <summary>
    /// Evaluated for each request, so a country that becomes known during the game is used from the
    /// next request on. Until then RU is sent.
    /// </summary>
    private string lang => country() is { Length: > 0 } known ? known : UsualCountry;

    /// <summary>
    /// The answer maps item ids to products. Read turns an unreadable one into null and OfType
    /// drops it, and an answer without items gives an empty list, not an error.
    /// </summary>
    public void GetShopItems(string itemCurrency, Action<IReadOnlyList<ShopItemData>> onSuccess, Action<string> onError) =>
        Ask<ShopItemsAnswer>(
            URL_GET_SHOP_ITEMS,
            id => new ShopItemsRequestData(id, settings.paymentsGameId, ProviderId, lang, itemCurrency),
            answer => onSuccess([.. (answer.items ?? []).Select(static item => Read(item.Key, item.Value)).OfType<ShopItemData>()]),
            onError
        );

    /// <summary>Asks for everything that is paid and not yet confirmed as delivered.</summary>
    public void GetInventory(string deviceId, Action<IReadOnlyList<InventoryItemData>> onSuccess, Action<string> onError) =>
        Ask<GetInventoryReceivedData>(
            URL_GET_INVENTORY,
            id => new GetInventoryRequestData(id, settings.paymentsGameId, ProviderId, deviceId),
            answer => onSuccess(answer.payments ?? (IReadOnlyList<InventoryItemData>)[]),
            onError
        );

    /// <summary>
    /// Waits the given number of seconds and then asks once. Further tries are up to the caller,
    /// who can start another from onError.
    /// </summary>
    public void RepeatGetInventory(string userID, Action<IReadOnlyList<InventoryItemData>> onSuccess, Action<string> onError, float second)
    {
        routines.StartCoroutine(Pause(), () => GetInventory(userID, onSuccess, onError));

        IEnumerator Pause()
        {
            yield return Wait.Seconds(second);
        }
    }

    /// <summary>
    /// The server identifies the delivery by paymentId alone; itemId isn't sent and only comes back
    /// to the caller in onSuccess.
    /// </summary>
    public void ConsumeItem(string deviceId, string paymentId, string itemId, Action<string> onSuccess, Action<string> onError) =>
        Ask<ConsumeItemReceivedData>(
            URL_CONSUME_ITEM,
            id => new ConsumeItemRequestData(id, settings.paymentsGameId, ProviderId, deviceId, paymentId),
            _ => onSuccess(itemId),
            onError
        );

    /// <summary>Orders something, and sends the player to the page where he pays.</summary>
    /// <param name="onSuccess">Called when the item was paid already, with the ids of the item and of the payment.</param>
    /// <param name="onOrderCreated">Called when the server has stored the order.</param>
    /// <param name="onPageClosed">Called when the page can't be opened, so that nobody can pay.</param>
    public void PurchaseItem(
        string deviceId,
        string itemId,
        string itemCurrency,
        Action<string, string> onSuccess,
        Action<string, string> onError,
        Action<string, string> onOrderCreated,
        Action<string> onPageClosed,
        string email
    ) =>
        Ask<NewPaymentReceivedData>(
            URL_NEW_PAYMENT,
            id => new NewPaymentRequestData(
                id,
                settings.paymentsGameId,
                ProviderId,
                lang,
                itemCurrency,
                deviceId,
                email,
                itemId,
                "",
                "",
                "",
                ""
            ),
            answer =>
            {
                // Comes before the status is looked at, so the caller knows the order before the
                // browser opens and can look for its payment when the player returns.
                onOrderCreated(itemId, answer.payment_id);
                // SUCCESS needs no page, and an unknown status is an error. PENDING opens the
                // page, and if that works no callback follows: the caller learns of the payment
                // only by asking for the inventory.
                if (answer.status == Success)
                    onSuccess(itemId, answer.payment_id);
                else if (answer.status != Pending)
                    onError(itemId, "Yoomoney payment status:" + answer.status);
                else if (!IsEncrypted(answer.confirm_url) || !urlOpener.OpenUrl(answer.confirm_url))
                    onPageClosed(itemId);
            },
            error => onError(itemId, error)
        );

    /// <summary>
    /// Accepts only absolute https addresses. An empty, relative or http address leads to
    /// onPageClosed without an attempt to open it.
    /// </summary>
    private static bool IsEncrypted(string page) =>
        Uri.TryCreate(page, UriKind.Absolute, out Uri? address) && address.Scheme == Uri.UriSchemeHttps;

    /// <summary>Reads one product of the shop. A product that can't be read is skipped, so that the player still gets all others.</summary>
    private static ShopItemData? Read(string id, JsonElement item)
    {
        try
        {
            // The key of the dictionary becomes item_id and replaces an id inside the product. A
            // JSON null gives null here and is left out like a product that can't be read.
            return item.Deserialize<ShopItemData>(ServerAnswer.Format) is { } sound ? sound with { item_id = id } : null;
        }
        catch (JsonException fault)
        {
            Log.Warning($"YoomoneyCore.GetShopItems ~ a product can't be read [{id}]: {fault.Message}");
            return null;
        }
    }

    /// <summary>
    /// Returns 32 hexadecimal digits in capitals. GetSign depends on that form, since it lowers the
    /// case before it hashes again.
    /// </summary>
    internal static string CreateMD5(string input) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(input)));

    /// <summary>
    /// Hashes the body, and the game id followed by the salt, joins the two results to 64
    /// characters, puts them in lower case and hashes them once more. The last result stays in
    /// capitals. A change of case or order gives a different signature.
    /// </summary>
    internal string GetSign(string jsonBody) =>
        CreateMD5(
            (
                CreateMD5(jsonBody) + CreateMD5(settings.paymentsGameId.ToString(CultureInfo.InvariantCulture) + settings.paymentsSalt)
            ).ToLowerInvariant()
        );

    /// <summary>
    /// Checks the answer in a fixed order: reached, readable with a request id, same id, no error,
    /// and readable as T. The common head is read first, so that an error report is recognised
    /// before its text is taken for an answer of type T.
    /// </summary>
    private void Ask<T>(string path, Func<string, object> createRequest, Action<T> onAnswer, Action<string> onError)
        where T : class, IAnswer
    {
        // The body is written once, and the same text is both signed and sent. Writing it a second
        // time could produce a text that the signature doesn't match.
        string id = RandomRequesId(),
            body = ServerText.Write(createRequest(id));
        Log.Info($"===> Request {path} {id}");
        web.Post(
            settings.paymentsPage + path + (settings.paymentsSandbox ? SANBOX_PARAM : ""),
            body,
            [("ZELQUIN_SIGN", GetSign(body))],
            (reached, text) =>
            {
                if (!reached)
                    onError(text ?? "");
                else if (!ServerAnswer.TryRead(text ?? "", out ErrorReceivedData? head) || head.request_id.Length == 0)
                    onError("Service Unavailable!");
                else if (head.request_id != id)
                    onError("Request IDs are different!");
                else if (head.error is not null)
                    onError(string.Create(CultureInfo.InvariantCulture, $"{head.error} ({head.error_id})"));
                else if (ServerAnswer.TryRead(text!, out T? answer))
                    onAnswer(answer);
                else
                    onError("Service Unavailable!");
            }
        );
    }

    /// <summary>
    /// Makes an id of 5 to 9 characters. The upper bound of Range is exclusive, hence Longest + 1
    /// here and glyphs.Length as the bound of a valid index.
    /// </summary>
    private string RandomRequesId()
    {
        const int Shortest = 5,
            Longest = 9;
        // The random source is passed in as state because the static lambda can't capture it. The
        // lambda then fills the new string's characters in place.
        return string.Create(random.Range(Shortest, Longest + 1), random, static (id, chance) =>
        {
            foreach (ref char glyph in id)
                glyph = glyphs[chance.Range(0, glyphs.Length)];
        });
    }

    // The members stand in the order in which the server reads them.
    private sealed record ShopItemsRequestData(string request_id, int game_id, int provider_id, string lang, string currency);

    private sealed record NewPaymentRequestData(
        string request_id,
        int game_id,
        int provider_id,
        string lang,
        string currency,
        string user_id,
        string user_email,
        string item_id,
        string payment_token,
        string payment_method,
        string advertising_id,
        string country
    );

    private sealed record GetInventoryRequestData(string request_id, int game_id, int provider_id, string user_id);

    private sealed record ConsumeItemRequestData(string request_id, int game_id, int provider_id, string user_id, string payment_id);

    /// <summary>
    /// Marks the types that Ask may return. ErrorReceivedData stays outside, since it is only the
    /// head that Ask reads for itself.
    /// </summary>
    private interface IAnswer;

    /// <summary>
    /// The defaults let an answer without these members be read: a missing request_id stays empty
    /// and is rejected by Ask, and a missing error stays null and means success.
    /// </summary>
    private sealed record ErrorReceivedData(string request_id = "", string? error = null, int error_id = 0);

    /// <summary>
    /// The products stay raw JSON at first, so that one with a wrong format fails in Read and not
    /// while the whole answer is read.
    /// </summary>
    private sealed record ShopItemsAnswer(Dictionary<string, JsonElement>? items = null) : IAnswer;

    private sealed record NewPaymentReceivedData(string payment_id = "", string status = "", string confirm_url = "") : IAnswer;

    private sealed record GetInventoryReceivedData(TolerantList<InventoryItemData>? payments = null) : IAnswer;

    /// <summary>
    /// Has no members because the checks in Ask already tell whether the server accepted the
    /// confirmation.
    /// </summary>
    private sealed record ConsumeItemReceivedData : IAnswer;

    /// <param name="price">The price as a number with a decimal point.</param>
    public sealed record ShopItemData(string item_id = "", string name = "", string description = "", string price = "");

    public sealed record InventoryItemData(string payment_id = "", string item_id = "", string status = "");
}
