using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Storehouse;

/// <summary>Lets a gained currency fly to its counter.</summary>
public interface IResourceCollectAnimator
{
    /// <param name="fromSprite">What flies. By default it is the currency as its counter shows it.</param>
    /// <param name="count">The gained amount. Fewer icons fly.</param>
    /// <param name="finishCallback">Called when the last icon has reached the counter.</param>
    void ShowWithCurrencyId(
        string currencyId,
        Sprite? fromSprite,
        Vector3 from,
        float particlesScale,
        int count,
        bool blockInput,
        Action? finishCallback
    );

    /// <summary>Lets the icons fly to a given place instead of the counter.</summary>
    void ShowWithCurrencyId(
        string currencyId,
        Sprite? fromSprite,
        Vector3 from,
        Vector3 to,
        float particlesScale,
        int count,
        bool blockInput,
        Action? finishCallback
    );
}
