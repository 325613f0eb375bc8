using System.Text.Json;
using Viruzurive.Common.Content;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Numbers;

/// <summary>The settings of double experience, which is active for a while at regular intervals.</summary>
/// <param name="delay">The seconds between two periods of double experience.</param>
/// <param name="duration">The length of a period of double experience, in seconds.</param>
/// <param name="level">The city level from which on the player gets double experience.</param>
/// <param name="price">The price of starting it at once, such as "gold:20".</param>
public sealed record X2ExpConfig(int delay, int duration, int level, [Price] string price)
{
    /// <exception cref="ContentException"/>
    public static X2ExpConfig Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<X2ExpConfig>(text) ?? throw new JsonException("It holds nothing.");
        }
        catch (JsonException wrong)
        {
            throw new ContentException($"x2ExpConfig can't be read: {wrong.Message}", wrong);
        }
    }
}

public sealed class X2ExpAttribute : HoldsIdsAttribute
{
    public override object Read(string text) => X2ExpConfig.Read(text);
}
