using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Coins;

/// <summary>A bonus for a limited time: gold bought with real money is multiplied.</summary>
public interface ICoinsPacksDiscount : IReleasable
{
    event Action<string> OnActivated;

    string id { get; }

    /// <summary>The length of the discount in seconds.</summary>
    int duration { get; }
    int bonus { get; }
}

public interface ICoinsPacksDiscountActivationTrigger : IReleasable
{
    event Action OnActivated;
}

public sealed class CoinsPacksDiscount : ListeningObject, ICoinsPacksDiscount
{
    private readonly ICoinsPacksDiscountActivationTrigger trigger;

    public event Action<string>? OnActivated;

    public CoinsPacksDiscount(string id, int bonus, int duration, ICoinsPacksDiscountActivationTrigger trigger)
    {
        (this.id, this.bonus, this.duration, this.trigger) = (id, bonus, duration, trigger);
        Listen(() => trigger.OnActivated += Activate, () => trigger.OnActivated -= Activate);
    }

    public string id { get; }
    public int duration { get; }
    public int bonus { get; }

    protected override void Released() => trigger.Release();

    private void Activate() => OnActivated?.Invoke(id);
}

/// <summary>Starts a discount when certain products are bought. The purchase that starts it doesn't get the bonus itself.</summary>
public sealed class CoinsPacksDiscountPurchaseTrigger : ListeningObject, ICoinsPacksDiscountActivationTrigger
{
    private readonly int[]? productIndices;

    public event Action? OnActivated;

    /// <param name="productIndices">The store's indices of the products that start the discount; none for all products.</param>
    public CoinsPacksDiscountPurchaseTrigger(ISeller seller, int[]? productIndices)
    {
        this.productIndices = productIndices;
        Listen(() => seller.OnProductBought += Look, () => seller.OnProductBought -= Look);
    }

    private void Look(int productIndex)
    {
        if (productIndices is null || productIndices.Contains(productIndex))
            OnActivated?.Invoke();
    }
}

public sealed class DiscountTriggerBuilder(ISeller seller) : ObjectUnderProfiler
{
    /// <exception cref="ContentException">Thrown when the text names no trigger.</exception>
    public ICoinsPacksDiscountActivationTrigger Build(string triggerConfig) =>
        new CoinsPacksDiscountPurchaseTrigger(seller, Read(triggerConfig));

    /// <returns>The indices of the products whose purchase starts the discount; none for all products.</returns>
    /// <exception cref="ContentException">Thrown when the text names no trigger.</exception>
    public static int[]? Read(string triggerConfig)
    {
        try
        {
            JsonNode config = JsonNode.Parse(triggerConfig)!;
            string kind = config["trigger"]!.ToString(),
                products = config["params"]!.ToString();
            if (kind != "purchase")
                throw new ContentException($"Unknown coins packs discount trigger: {kind}");
            return products == "any"
                ? null
                :
                [
                    .. products
                        .Split(',')
                        .Select(static index =>
                            int.Parse(index, NumberStyles.AllowLeadingWhite | NumberStyles.AllowTrailingWhite, CultureInfo.InvariantCulture)
                        ),
                ];
        }
        catch (Exception fault)
            when (fault is JsonException or FormatException or OverflowException or NullReferenceException or InvalidOperationException)
        {
            throw new ContentException($"the trigger \"{triggerConfig}\" can't be read.", fault);
        }
    }
}
