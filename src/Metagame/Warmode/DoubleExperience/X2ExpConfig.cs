using System.Text.Json;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Metagame.Warmode.DoubleExperience;

/// <summary>When battles teach twice as much.</summary>
/// <param name="delay">Seconds between two such times.</param>
/// <param name="duration">Seconds that one lasts.</param>
/// <param name="level">The city level from which on there are any.</param>
/// <param name="price">Of not waiting at all, such as "gold:20".</param>
public sealed record X2ExpConfig(int delay, int duration, int level, string price);

public interface IX2ExpConfigProvider
{
    string skipCurrencyName { get; }
    int skipCost { get; }
    X2ExpConfig config { get; }
}

public sealed class X2ExpConfigProvider : ObjectUnderProfiler, IX2ExpConfigProvider
{
    /// <exception cref="ContentException"/>
    public X2ExpConfigProvider(IGameConfig gameConfig)
    {
        try
        {
            config = JsonSerializer.Deserialize<X2ExpConfig>(gameConfig.x2ExpConfig) ?? throw new JsonException("It holds nothing.");
        }
        catch (JsonException wrong)
        {
            throw new ContentException($"x2ExpConfig can't be read: {wrong.Message}", wrong);
        }
        UniversalBill price = UniversalBill.Parse(config.price, "x2ExpConfig.price");
        skipCurrencyName = price.currenciesNames.First();
        skipCost = price.GetCurrencyAmount(skipCurrencyName);
    }

    public string skipCurrencyName { get; }
    public int skipCost { get; }
    public X2ExpConfig config { get; }
}
