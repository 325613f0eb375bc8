using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Analytics;

/// <summary>One message to an outside service. Its text form is a readable line.</summary>
/// <param name="values">The values by name: texts, numbers or booleans.</param>
public sealed record Report(string name, params IReadOnlyList<(string Name, object Value)> values)
{
    public override string ToString() =>
        values.Count == 0
            ? name
            : $"{name}: {string.Join(", ", values.Select(static value => string.Create(CultureInfo.InvariantCulture, $"{value.Name} = {value.Value}")))}";
}

/// <summary>An outside service that wants to know what players do.</summary>
public interface IReportService
{
    event Action? OnConnectionFailed
    {
        add { }
        remove { }
    }

    bool isConnected => true;

    void Connect() { }

    void Send(Report report);

    /// <summary>Asks the service which advertisement or link brought the player, as far as it knows.</summary>
    void RequestAttributionInfo(Action<IReadOnlyDictionary<string, string>> receivedCallback) { }
}

/// <summary>All outside services. Each of them receives different reports.</summary>
public interface IReportServices
{
    /// <summary>Prepares the services. Nothing may be sent before the callback is called.</summary>
    void Initialize(Action completedCallback);

    IReportService engine { get; }
    IReportService offerWall { get; }
    IReportService social { get; }
    IReportService acquisition { get; }
    IReportService statistics { get; }
    IReportService attribution { get; }
    IReportService adsRevenue { get; }
}

/// <summary>Sends the reports for all services to one web page of ours, which passes each on to the service that it is meant for.</summary>
public sealed class WebReportServices(string page, IWebRequest web) : ObjectUnderProfiler, IReportServices
{
    public IReportService engine { get; } = new WebReportService("engine", page, web);
    public IReportService offerWall { get; } = new WebReportService("offer_wall", page, web);
    public IReportService social { get; } = new WebReportService("social", page, web);
    public IReportService acquisition { get; } = new WebReportService("acquisition", page, web);
    public IReportService statistics { get; } = new WebReportService("statistics", page, web);
    public IReportService attribution { get; } = new WebReportService("attribution", page, web);
    public IReportService adsRevenue { get; } = new WebReportService("ads_revenue", page, web);

    public void Initialize(Action completedCallback) => completedCallback();

    private sealed class WebReportService(string name, string page, IWebRequest web) : IReportService
    {
        public void Send(Report report)
        {
            JsonObject values = [];
            foreach ((string key, object value) in report.values)
                values[key] = JsonSerializer.SerializeToNode(value);
            web.Post(
                page,
                new JsonObject
                {
                    ["service"] = name,
                    ["report"] = report.name,
                    ["values"] = values,
                }.ToJsonString(),
                [],
                (reached, answer) =>
                {
                    if (!reached)
                        Log.Warning($"WebReportServices.Send ~ a report didn't arrive [{report.name}, {answer}]");
                }
            );
        }
    }
}
