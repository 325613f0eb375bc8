/*
 * Starts a flight of icons for an amount of currency and keeps the counters on the main screen in
 * step with it. Initialize must run before anything is shown. Both ShowWithCurrencyId methods lead
 * to Show, which turns the amount into a number of icons, announces the amount to the counters and
 * hands the flight to a new ResourceCollectAnimationControl. As icons arrive, Count passes the
 * amount on in parts.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Storehouse.Flight;

/// <summary>Lets currency fly over all windows to its counter on the main screen.</summary>
public sealed class ResourceCollectAnimatorView : ReleasableComponent, IResourceCollectAnimator
{
    /// <summary>
    /// The number of icons for a currency that has no table.
    /// </summary>
    private const int UsualCount = 3;

    private IGameServicesProvider _servicesProvider = null!;
    private ICurrencyRepository _currencyRepository = null!;
    private IInputBlocker? _inputBlocker;
    private IRandom<float>? chance;

    /// <summary>The number of icons that fly, by the amount of currency.</summary>
    public required IReadOnlyList<Table> _quantityTable { get; init; }
    public required Func<Transform, ResourceCollectAnimationControl> _animationTemplate { get; init; }

    public void Initialize(IGameServicesProvider servicesProvider)
    {
        _servicesProvider = servicesProvider;
        _currencyRepository = servicesProvider.Require<ICurrencyRepository>();
        _inputBlocker = servicesProvider.Require<IInputBlocker>();
        chance = servicesProvider.Require<IRandom<float>>();
    }

    /// <summary>
    /// Flies to the currency's icon on the main screen and hands that screen on, so its counter
    /// rises as the icons arrive.
    /// </summary>
    public void ShowWithCurrencyId(
        string currencyId,
        Sprite? fromSprite,
        Vector3 from,
        float particlesScale,
        int count,
        bool blockInput,
        Action? finishCallback
    )
    {
        if (_servicesProvider.Get<IMetagameView>() is { } screen)
            Show(
                currencyId,
                fromSprite,
                from,
                screen.GetCurrencyIconPosition(currencyId),
                particlesScale,
                count,
                blockInput,
                finishCallback,
                screen
            );
        else
        {
            Log.Error("ResourceCollectAnimatorView.ShowWithCurrencyId ~ infoPanel not found.");
            finishCallback?.Invoke(); // whoever waits for the flight must not wait for ever
        }
    }

    /// <summary>
    /// Flies to a point of the caller's choice. No counters are handed on, so none is told to
    /// expect or receive anything.
    /// </summary>
    public void ShowWithCurrencyId(
        string currencyId,
        Sprite? fromSprite,
        Vector3 from,
        Vector3 to,
        float particlesScale,
        int count,
        bool blockInput,
        Action? finishCallback
    ) => Show(currencyId, fromSprite, from, to, particlesScale, count, blockInput, finishCallback, null);

    internal int CalculateCount(string currencyId, int amount)
    {
        string name = _currencyRepository.GetCurrencyName(currencyId);
        foreach ((string currency, TableKeyVar[] table) in _quantityTable)
        {
            if (currency != name)
                continue;
            // If no row reaches the amount, Find returns a row of zeros, and the last row serves
            // instead. For gold, 7 finds the row of 20 and gives 6 icons, while 250 finds none and
            // gives 10. An amount of 0 finds the first row and still gives one icon.
            TableKeyVar row = Array.Find(table, row => row.resources >= amount);
            return row.elements > 0 ? row.elements
                : table.Length == 0 ? 0
                : table[^1].elements;
        }
        return UsualCount;
    }

    private void Show(
        string currencyId,
        Sprite? fromSprite,
        Vector3 from,
        Vector3 to,
        float particlesScale,
        int amount,
        bool blockInput,
        Action? finishCallback,
        IMetagameView? counters
    )
    {
        int count = CalculateCount(currencyId, amount),
            waiting = amount;
        // Announced just when icons will fly: without arrivals nothing would be received, and the
        // counter would wait for an amount that never comes.
        if (count > 0)
            counters?.ExpectCurrency(currencyId, amount);
        int arrived = 0;
        // The caller's sprite, if any, is what flies; the target glow shows the currency's own
        // sprite.
        Sprite? own = _currencyRepository.GetCurrencySprite(currencyId, IconPurpose.CityViewResource);
        _animationTemplate(transform)
            .ShowAnimation(
                fromSprite ?? own,
                own,
                from,
                to,
                particlesScale,
                count,
                blockInput ? _inputBlocker : null,
                () => chance?.Range(-1, 1) ?? 0,
                Count,
                finishCallback
            );

        void Count()
        {
            // The last icon brings all that is left, so the parts add up to the amount whatever
            // the division drops. For 7 gold and 6 icons, five bring 1 and the last brings 2; for
            // 2 gold and 3 icons, the first two bring 0 and the last brings 2. Count runs when an
            // icon arrives, so count is not 0 here.
            int part = ++arrived == count ? waiting : amount / count;
            waiting -= part;
            counters?.ReceiveCurrency(currencyId, part);
        }
    }

    public readonly record struct TableKeyVar(int resources, int elements);

    public sealed record Table(string currency, TableKeyVar[] table);
}
