/*
 * Translates the game's analytics calls into the reports that each outside service takes. Each
 * tracker holds one IReportService and shapes, filters or renames what it is given before calling
 * Send. Most send at once, but OfferWallAnalyticsTracker queues its reports until its service is
 * connected. ReportValues turns the optional arguments of an event into the list of values that a
 * report carries.
 */
using System.Globalization;

namespace Viruzurive.PlayerView.Analytics;

public sealed class EngineAnalyticsTracker(IReportService service) : ObjectUnderProfiler
{
    public void TrackEvent(string id, IReadOnlyDictionary<string, object>? arguments) =>
        service.Send(new(id, ReportValues.From(arguments)));

    /// <summary>The amount is the number of sales, not money.</summary>
    public void TrackRevenueEvent(string productId, string currency) =>
        service.Send(new("transaction", ("product", productId), ("amount", 1), ("currency", currency)));
}

public sealed class SocialAnalyticsTracker(IReportService service)
{
    public void TrackPurchaseEvent(string name, float value) => service.Send(new(name, ("value", value)));
}

/// <summary>Keeps its reports until the offer wall's service can be reached.</summary>
public sealed class OfferWallAnalyticsTracker : ObjectUnderProfiler
{
    /// <summary>
    /// MostRevenues limits only the waiting purchases; reports about the user have no limit.
    /// </summary>
    private const int MostRevenues = 50,
        MostReconnections = 2;

    private readonly IReportService service;
    /// <summary>
    /// Facts about the user. They have a queue of their own so that they go out before any
    /// purchase, even one that was queued earlier.
    /// </summary>
    private readonly Queue<Report> initEvents = [];
    private readonly Queue<Report> normEvents = [];
    private int connectionAttempts;

    public OfferWallAnalyticsTracker(IReportService service)
    {
        this.service = service;
        service.OnConnectionFailed += Reconnect;
    }

    public void SetUserId(string userId) => Tell(new("user_id", ("id", userId)));

    public void SetUserLevel(int level) => Tell(new("user_level", ("level", level)));

    public void TrackRevenueEvent(string productId, float price, string currency)
    {
        if (normEvents.Count < MostRevenues)
            normEvents.Enqueue(new("purchase", ("product", productId), ("currency", currency), ("price", price)));
        TryToSend();
    }

    private void Tell(Report about)
    {
        initEvents.Enqueue(about);
        TryToSend();
    }

    /// <summary>
    /// Runs after each new report. Whatever is waiting goes out with the first call that finds the
    /// service connected, the oldest of each queue first.
    /// </summary>
    private void TryToSend()
    {
        if (!service.isConnected)
            return;
        while (initEvents.TryDequeue(out Report? about))
            service.Send(about);
        while (normEvents.TryDequeue(out Report? revenue))
            service.Send(revenue);
    }

    private void Reconnect()
    {
        // The first two failures may each lead to a new attempt, and from the third on nothing
        // happens. The count covers the tracker's whole life and isn't reset by a success.
        if (++connectionAttempts <= MostReconnections && !service.isConnected)
            service.Connect();
    }
}

/// <summary>
/// Reports to the service that measures paid advertising for the game: what new players reach, and what they buy in the stores of phones.
/// </summary>
public sealed class AcquisitionAnalyticsTracker : ObjectUnderProfiler
{
    private static readonly string[] supportedEvents = ["tutor_battle_end", "tutor_citybuilder_end"];

    private readonly IReportService service;
    private IReadOnlyDictionary<string, string>? attributionInfo;

    public AcquisitionAnalyticsTracker(IReportService service)
    {
        this.service = service;
        Connect();
    }

    /// <summary>
    /// The info comes through a callback, so GetAttributionValue gives null until then. A later
    /// answer replaces the earlier one as a whole.
    /// </summary>
    public void Connect()
    {
        service.Connect();
        service.RequestAttributionInfo(info => attributionInfo = info);
    }

    /// <summary>
    /// Other ids are dropped. The arguments are packed into a single value: a step of 3 and a time
    /// of 12.5 become "step = 3;time = 12.5".
    /// </summary>
    public void TrackEvent(string id, IReadOnlyDictionary<string, object>? arguments)
    {
        if (!supportedEvents.Contains(id))
            return;
        service.Send(
            arguments is null
                ? new(id)
                : new(
                    id,
                    (
                        "value",
                        string.Join(
                            ';',
                            arguments.Select(static value => string.Create(CultureInfo.InvariantCulture, $"{value.Key} = {value.Value}"))
                        )
                    )
                )
        );
    }

    public void TrackRevenueEvent(string productId, float price, string currency, string transactionId, string receipt, string signature)
    {
        // The && binds first: it stops without a receipt, and also on a system that is neither
        // Android nor iOS. Below, Android therefore adds the signature and iOS the transaction ID.
        if (receipt.Length == 0 || !OperatingSystem.IsAndroid() && !OperatingSystem.IsIOS())
            return;
        service.Send(
            new(
                "transaction",
                ("product", productId),
                ("currency", currency),
                ("quantity", 1),
                ("price", price),
                OperatingSystem.IsAndroid() ? ("signature", signature) : ("transaction", transactionId),
                ("receipt", receipt)
            )
        );
    }

    public string? GetAttributionValue(string key) => attributionInfo?.GetValueOrDefault(key);
}

public sealed class StatisticsAnalyticsTracker(IReportService service)
{
    public void SetUserId(string userId) => service.Send(new("user_id", ("id", userId)));

    public void SetUserLevel(int level) => service.Send(new("level_up", ("level", level)));

    public void TrackBattleTutorialEvent(int step) => service.Send(new("tutorial", ("step", step)));

    /// <summary>
    /// Drops single values, not the event: it is sent even if none of its values remain.
    /// </summary>
    public void TrackEvent(string id, IReadOnlyDictionary<string, object>? arguments) =>
        service.Send(new(id, [.. ReportValues.From(arguments).Where(IsSupported)]));

    /// <summary>
    /// Going through decimal rounds away the noise of the float. 4.99f cast straight to double
    /// would be about 4.98999977, but this way it is 4.99.
    /// </summary>
    public void TrackRevenueEvent(string productId, float price, string currency, string transactionId) =>
        service.Send(
            new("payment", ("order", transactionId), ("price", (double)(decimal)price), ("product", productId), ("currency", currency))
        );

    /// <summary>
    /// A null value matches none of the types, so it is logged as "none" and dropped. Enums and
    /// decimals are dropped too, so convert them before tracking.
    /// </summary>
    private static bool IsSupported((string Name, object Value) argument)
    {
        if (argument.Value is string or int or short or byte or long or float or double or bool)
            return true;
        Log.Info($"Unsupported type of custom event parameter {argument.Name}: {argument.Value?.GetType().Name ?? "none"}");
        return false;
    }
}

/// <summary>Reports to the service that finds out which advertisement a player came from. It only needs a few milestones.</summary>
public sealed class AttributionAnalyticsTracker(IReportService service)
{
    /// <summary>
    /// Only the new name is sent. The arguments merely help to choose it, and an id without a name
    /// is ignored.
    /// </summary>
    public void TrackEvent(string id, IReadOnlyDictionary<string, object>? arguments)
    {
        if (NameFor(id, arguments ?? ReportValues.None) is { } name)
            service.Send(new(name));
    }

    /// <summary>
    /// Even the numbers are sent as texts here, with a point in the price whatever the device's
    /// language.
    /// </summary>
    public void TrackRevenueEvent(string productId, float price, string currency, string transactionId) =>
        service.Send(
            new(
                "purchase",
                ("currency", currency),
                ("revenue", price.ToString(CultureInfo.InvariantCulture)),
                ("order", transactionId),
                ("quantity", "1"),
                ("product", productId),
                ("type", "")
            )
        );

    /// <summary>
    /// In chapter 1, province 5 gives "af_level_5_completed" if tutorCompleted is true, otherwise
    /// "af_tutorial_level_5_completed". The patterns look at the boxed type too: a chapter or
    /// province held as a long doesn't match, and the event isn't reported. The building names must
    /// be spelled exactly as the event has them.
    /// </summary>
    private static string? NameFor(string id, IReadOnlyDictionary<string, object> arguments) =>
        id switch
        {
            "first_launch" => "af_app_first_start",
            "game_start" => "af_game_start",
            "MainTutorialCompleted" => "af_tutorial_completed",
            "ProvinceGet" when arguments.GetValueOrDefault("chapter") is 1 && arguments.GetValueOrDefault("provinceId") is int province =>
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"af_{(arguments.GetValueOrDefault("tutorCompleted") is true ? "" : "tutorial_")}level_{province}_completed"
                ),
            "Building" => arguments.GetValueOrDefault("buildingName") switch
            {
                "Tower" => "af_tower_mode_unlocked",
                "Colliseum" => "af_arena_mode_unlocked",
                _ => null,
            },
            _ => null,
        };
}

internal static class ReportValues
{
    /// <summary>
    /// One shared empty dictionary that stands in for null, so lookups and loops need no check of
    /// their own.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, object> None = new Dictionary<string, object>();

    /// <summary>
    /// Null gives an empty array, so the report has a name and no values.
    /// </summary>
    public static (string, object)[] From(IReadOnlyDictionary<string, object>? arguments) =>
        [.. (arguments ?? None).Select(static argument => (argument.Key, argument.Value))];
}
