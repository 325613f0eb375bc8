/*
 * Turns the part of a reward's income that storage limits reject into one translated sentence.
 * TellLackFor splits the income, wraps the rejected part in a reward of its own and puts that
 * reward's text list into the message. Chests, items and heroes are not checked, so they never
 * cause a message.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Player.Rewards;

/// <summary>Says what of a reward the player's stores have no room for.</summary>
public sealed class RoomForReward(IGameServicesProvider services)
{
    private readonly StorageLimits limits = new(
        services.Require<ICurrencyRepository>(),
        services.Require<IResourcesStorageCapacityProvider>()
    );
    private readonly IRewardBuilder builder = services.Require<IRewardBuilder>();
    private readonly IRewardInfoBuilder infoBuilder = services.Require<IRewardInfoBuilder>();
    private readonly IInterpreter interpreter = services.Require<IInterpreter>();

    /// <param name="reward">One that hasn't been granted yet.</param>
    /// <returns>A sentence; empty when all of it fits.</returns>
    public string TellLackFor(IReward reward)
    {
        if (reward.income is null)
            return "";
        IIncome left = limits.Split(reward.income, ignoreLimits: false).rejectedResources;
        if (!left.currenciesMix.Any())
            return "";
        // The info builder takes a reward, not an income, hence the wrapping with every other part
        // left null.
        IRewardInfo amounts = infoBuilder.BuildFor(builder.BuildFrom(left, null, null, null, null), RewardInfoPurpose.Default);
        // The translation serves as a format string, so it needs {0} where the amounts belong.
        return string.Format(
            CultureInfo.InvariantCulture,
            interpreter.Translate("default/ID_NO_ROOM_FOR_REWARD"),
            amounts.GetRewardsTextList()
        );
    }
}
