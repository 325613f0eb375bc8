/*
 * Runs the web payment from the click to the goods against a small local server that can be told
 * to misbehave. Open builds a seller over the real market and payment classes, while the test
 * class itself plays the browser, the e-mail dialog and the player who leaves the game and
 * returns. PaymentServer keeps the orders and Stall pays the goods into the saved purse, so both
 * sides can be compared after restarts. Run must keep stepping the world while a test waits,
 * because answers arrive there.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Payments;
using Viruzurive.PlayerView.Shop.Payments.Web;
using Viruzurive.Tests.Core.Device;

namespace Viruzurive.Tests.PlayerView.Shop.Payments;

public sealed class WebPaymentTests : IDisposable, IApplicationPausedEventHandler, IUrlOpener, IInputDialog
{
    /// <summary>
    /// Goods is what one delivery adds to the purse, so the final amount tells how often the goods
    /// came.
    /// </summary>
    private const int Now = 1_700_049_600,
        Price = 99,
        Goods = 7;
    private const string New = "/payment/new",
        Inventory = "/payment/my_nonconsumed",
        Consume = "/payment/mark_consumed";

    private readonly FreshFolder folder = new();
    private readonly PaymentServer server = new();
    private readonly List<string> opened = [];
    private readonly HeardLog log = new();

    /// <summary>
    /// Raised by the tests: true when the player leaves for the browser, false when he returns.
    /// </summary>
    public event Action<bool>? OnApplicationPaused;

    public void Dispose()
    {
        log.Dispose();
        server.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// On the first day the payment server misbehaves for one kind of request. The game is closed that evening and opened twice more.
    /// </summary>
    [Theory]
    [InlineData("", "", 1)]
    [InlineData("", "pays late", 1)] // when he has come back once without having paid
    [InlineData(New, "refuses", 0)]
    [InlineData(New, "silent", 0)]
    [InlineData(New, "confuses", 0)]
    [InlineData(Inventory, "refuses", 1)]
    [InlineData(Inventory, "silent", 1)]
    [InlineData(Inventory, "rubbish", 1)]
    [InlineData(Consume, "refuses", 1)]
    [InlineData(Consume, "silent", 1)]
    [InlineData(Consume, "forgets", 1)]
    public void Whatever_is_paid_comes_once(string path, string mood, int bought)
    {
        // Only day 0 buys. The later days start from the same folder with a well-behaved server,
        // and have to settle what was left open.
        for (int day = 0; day < 3; day++)
        {
            using WindowlessGame game = new(folder.path, Now);
            Seller seller = Open(game, out Stall stall);
            if (day == 0)
            {
                Assert.Equal($"{Price}.00 ₽", seller.GetMarketPrice(MarketProducts.PILE_OF_GOLD_PRODUCT));
                // Set only after the price has arrived, so the seller is connected before the
                // trouble starts.
                server.mood = (path, mood);
                Assert.True(seller.BuyProduct(MarketProducts.PILE_OF_GOLD_PRODUCT, 0));
                Run(game, () => opened.Count > 0 || stall.Failed > 0);
                OnApplicationPaused?.Invoke(true);
                // He returns without having paid, which counts as a failure, and leaves again. The
                // order must still be honoured when he pays after that.
                if (mood == "pays late")
                {
                    OnApplicationPaused?.Invoke(false);
                    Run(game, () => stall.Failed > 0);
                    OnApplicationPaused?.Invoke(true);
                }
                // Without an opened page there is nothing he could pay, even if the server has
                // taken an order, as it does when it is silent or confuses.
                if (opened.Count > 0)
                    server.Pay();
                OnApplicationPaused?.Invoke(false);
                // With late payment Failed is already above zero, so only the delivery may end
                // this wait.
                Run(game, () => stall.Delivered > 0 || stall.Failed > 0 && mood != "pays late");
                // Gives the request that follows the delivery time to fail while the mood still
                // holds.
                Wait(game, .1f);
                server.mood = default;
            }
            else
            {
                OnApplicationPaused?.Invoke(false);
                // Settled means that the server has no paid order left to close and the game no
                // longer remembers any as handed out.
                Run(game, () => server.open == 0 && game.Get<IYooMoneyStorage>().totalYooMoneyPayConsumedProducts == 0);
            }
            game.EndFrame();
            seller.Release();
        }
        using WindowlessGame last = new(folder.path, Now);
        // Read by a fresh game, so only what was saved counts. One purchase must give 7, and 14
        // would mean that the goods came twice.
        Assert.Equal(
            (bought * Goods, 0, 0),
            (last.Get<IPurse>().GetCurrencyAmount("res3"), server.open, last.Get<IYooMoneyStorage>().totalYooMoneyPayConsumedProducts)
        );
        // The shared secret and mail addresses must stay out of the log, whatever went wrong.
        Assert.DoesNotContain(log.lines, static line =>
            line.Contains(PaymentServer.Salt, StringComparison.Ordinal) || line.Contains("@", StringComparison.Ordinal)
        );
    }

    [Theory]
    [InlineData("file:///bin/sh")]
    [InlineData("http://pay.example/1")]
    [InlineData("calculator.exe")]
    [InlineData("")]
    public void Only_an_encrypted_page_is_opened(string page)
    {
        server.page = page;
        using WindowlessGame game = new(folder.path, Now);
        // Makes the market ask for an address, which the Show method of this class answers at
        // once.
        game.Get<IYooMoneyStorage>().userNeedsEmailReceipts = true;
        Seller seller = Open(game, out Stall stall);
        seller.BuyProduct(MarketProducts.PILE_OF_GOLD_PRODUCT, 0);
        Run(game, () => stall.Failed > 0);
        // CanOpenUrl agrees to everything here, so it is the market itself that refuses the page.
        Assert.Empty(opened);
        Assert.Equal(["shop/ID_PAYMENT_PAGE_CLOSED"], game.dialogs.messages);
        // The address has reached the server, so the order was placed before its page was judged.
        Assert.Equal("me@home.example", server.mail);
        seller.Release();
    }

    void IInputDialog.Show(string messageId, string defaultValue, Action<bool, string>? inputReceivedCallback) =>
        inputReceivedCallback?.Invoke(true, "me@home.example");

    bool IUrlOpener.CanOpenUrl(string url) => true;

    bool IUrlOpener.OpenUrl(string url)
    {
        opened.Add(url);
        return true;
    }

    /// <summary>
    /// The server answers in real time on other threads, so the world is stepped until the
    /// condition holds instead of for a fixed number of frames.
    /// </summary>
    private static void Run(WindowlessGame game, Func<bool> isTrue) =>
        OtherThreads.WaitUntil(isTrue, () => game.world.Step(.02f, draws: false));

    private static void Wait(WindowlessGame game, float seconds)
    {
        // Real milliseconds, not game time: .1 gives 100.
        long end = Environment.TickCount64 + (long)(seconds * 1000);
        Run(game, () => Environment.TickCount64 > end);
    }

    private Seller Open(WindowlessGame game, out Stall stall)
    {
        // Salt and game id must equal the server's, or it refuses each request as wrongly signed.
        InstallationSettings settings = new()
        {
            paymentsPage = server.address,
            paymentsSalt = PaymentServer.Salt,
            paymentsGameId = PaymentServer.GameId,
        };
        YoomoneyCore core = new(
            settings,
            new Line(game.world.answers, server),
            this,
            game.Get<ICoroutineStarter>(),
            game.Get<IRandom<int>>(),
            () => ""
        );
        YoomoneyMarketService market = new(
            game.Get<IYooMoneyStorage>(),
            this,
            game.dialogs,
            this,
            game.dialogs,
            core,
            game.Get<IDeviceIdProvider>(),
            game.Get<ICoroutineStarter>()
        );
        Seller? seller = null;
        Seller.Create(market, game.clock, game.Get<IAnalyticsTracker>(), game.dialogs, game.dialogs, created => seller = created);
        stall = new(game.Get<IPurse>());
        // Works only because Create hands over the seller before it returns.
        seller!.Register(stall);
        // The price is empty until the list of items has come from the server.
        Run(game, () => seller.GetMarketPrice(MarketProducts.PILE_OF_GOLD_PRODUCT).Length > 0);
        return seller;
    }

    private sealed class Stall(IPurse purse) : IPurchaseEventsListener
    {
        public int Delivered { get; private set; }
        public int Failed { get; private set; }

        public bool IsProductSupported(int productIndex) => productIndex == MarketProducts.PILE_OF_GOLD_PRODUCT;

        public void OnProductPaymentFailed(int productIndex) => Failed++;

        public void OnProductBought(int productIndex)
        {
            Delivered++;
            // Adds to the purse instead of setting it, so a second delivery can't hide.
            purse.SetCurrencyAmount("res3", purse.GetCurrencyAmount("res3") + Goods);
        }
    }

    /// <summary>Waits as long as it takes, but not for an answer that never comes.</summary>
    private sealed class Line(Answers answers, PaymentServer server) : IWebRequest
    {
        /// <summary>
        /// Only a request that is meant to stay unanswered gets the short limit. On a slow machine
        /// it would also cut off good answers, and the test would fail by chance.
        /// </summary>
        private readonly WebRequest patient = new(answers, timeoutSeconds: 300),
            impatient = new(answers, timeoutSeconds: .2f);

        /// <summary>
        /// Payments go through Post alone, and anything sent this way should fail loudly.
        /// </summary>
        public void Send(string url, WebRequestFinishedDelegate? finishedCallback) => throw new NotSupportedException();

        /// <summary>
        /// The mood is read when the request is sent, so a change applies from the next request on.
        /// </summary>
        public void Post(
            string url,
            string json,
            IReadOnlyList<(string Name, string Value)> headers,
            WebRequestFinishedDelegate? answeredCallback
        ) =>
            (server.mood.Mood == "silent" && url.EndsWith(server.mood.Path, StringComparison.Ordinal) ? impatient : patient).Post(
                url,
                json,
                headers,
                answeredCallback
            );
    }

    /// <summary>A payment server that signs its answers, takes orders and keeps them, like the real one.</summary>
    private sealed class PaymentServer : IDisposable
    {
        public const string Salt = "nobody guesses this, not in 38 letters";
        public const int GameId = 42;

        private readonly SmallServer door;
        /// <summary>
        /// An order goes from PENDING through SUCCESS, once paid, to CONSUMED, once the game has
        /// reported the goods as handed out.
        /// </summary>
        private readonly List<(string Id, string Item, string Status)> orders = [];

        public PaymentServer() => door = new(Answer);

        /// <summary>
        /// Applies to requests for this one path. The default has no path and so disturbs nothing.
        /// </summary>
        public (string Path, string Mood) mood;
        public string page = "https://pay.example/1";
        public string mail = "";

        public string address => door.address + "/api/ymoney";
        /// <summary>
        /// Paid orders whose goods have not been reported as handed out.
        /// </summary>
        public int open => orders.Count(static order => order.Status == "SUCCESS");

        /// <summary>
        /// Pays the latest order, so there must be one.
        /// </summary>
        public void Pay() => orders[^1] = orders[^1] with { Status = "SUCCESS" };

        public void Dispose() => door.Dispose();

        private static string Sign(string text) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(text)));

        private string? Answer(string path, System.Collections.Specialized.NameValueCollection headers, string body)
        {
            path = path["/api/ymoney".Length..];
            JsonNode question = JsonNode.Parse(body)!;
            string id = (string)question["request_id"]!,
                now = path == mood.Path ? mood.Mood : "";
            // The signature is the MD5 of two joined MD5 texts in lower case, one of the body and
            // one of the id followed by the salt, as in 42nobody... A wrong one overrides the mood
            // with a refusal, so no test gets through with bad signing.
            if (headers["ZELQUIN_SIGN"] != Sign((Sign(body) + Sign(GameId + Salt)).ToLowerInvariant()))
                now = "refuses";
            // Contains the word request_id without being JSON, so a mere search for the word would
            // be fooled.
            if (now == "rubbish")
                return "<html>request_id</html>";
            // Returns before any order is touched: a refused purchase leaves no order, and a
            // refused closing leaves the order paid.
            if (now == "refuses")
                return new JsonObject
                {
                    ["error"] = "Not today",
                    ["error_id"] = 7,
                    ["request_id"] = id,
                }.ToJsonString();
            // The order is changed here, before silence or confusion spoils the answer. A silent
            // closing has thus taken effect without the game knowing, whereas "forgets" agrees and
            // closes nothing. The lists also carry malformed entries, which must not keep the game
            // from reading the good ones.
            JsonObject answer = path switch
            {
                "/shop_items" => new()
                {
                    ["items"] = new JsonObject
                    {
                        ["com.velmora.viruzurive.pile.of.gold"] = new JsonObject
                        {
                            ["name"] = "Gold",
                            ["description"] = "no error",
                            ["price"] = $"{Price}.00",
                            ["no_tax_price"] = "80",
                        },
                        ["broken"] = new JsonObject { ["price"] = "dear" },
                        ["odd"] = 5,
                    },
                },
                New => Take(question),
                Inventory => new()
                {
                    ["payments"] = new JsonArray([
                        7,
                        .. orders
                            .Where(static order => order.Status != "CONSUMED")
                            .Select(static order =>
                                (JsonNode)
                                    new JsonObject
                                    {
                                        // Unpaid orders are listed too, so the game has to look at
                                        // the status before it hands out anything.
                                        ["payment_id"] = order.Id,
                                        ["item_id"] = order.Item,
                                        ["status"] = order.Status,
                                        ["created_utc"] = "",
                                    }
                            ),
                    ]),
                },
                _ => now == "forgets" ? [] : Close((string)question["payment_id"]!),
            };
            // An answer belongs to its question only if it repeats the request's id, so "other"
            // must be rejected.
            answer["request_id"] = now == "confuses" ? "other" : id;
            return now == "silent" ? null : answer.ToJsonString();
        }

        private JsonObject Take(JsonNode question)
        {
            mail = (string)question["user_email"]!;
            // Numbered by the orders so far, so the first one is p0.
            orders.Add(($"p{orders.Count}", (string)question["item_id"]!, "PENDING"));
            return new()
            {
                ["payment_id"] = orders[^1].Id,
                ["status"] = "PENDING",
                ["confirm_url"] = page,
            };
        }

        private JsonObject Close(string paymentId)
        {
            // The id must belong to a known order. For an unknown one the index is -1 and the next
            // line throws.
            int index = orders.FindIndex(order => order.Id == paymentId);
            orders[index] = orders[index] with { Status = "CONSUMED" };
            return [];
        }
    }
}
