/*
 * Defines the screens of the two endless ladders: what the controller may ask of them, the views,
 * the templates that build them, and their loader. Both views share WaveLadderView and differ in
 * their templates, which set the caption and the number of places. The loader hands out the view
 * as IWaveLadderView, so LadderController works with either.
 */
using System.Diagnostics.CodeAnalysis;
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup.Preparation;

namespace Viruzurive.Metagame.Arenas.Ladders;

public interface IWaveLadderView : IPrepareForBattleView
{
    /// <param name="number">The number of the next wave, from 1.</param>
    void SetLevelNo(int number);

    /// <param name="info">None when all prizes are won.</param>
    void SetRewardsInfo(IRewardInfo? info);

    /// <summary>Locks the team, which can't be changed any more.</summary>
    void DisableAttackTeam();
}

/// <summary>
/// The attribute lets the template write new(parts) without setting the required members itself;
/// the base constructor has to fill them.
/// </summary>
[method: SetsRequiredMembers]
public sealed class SurvivalLadderView(LadderParts parts) : WaveLadderView(parts);

[method: SetsRequiredMembers]
public sealed class OneVsOneLadderView(LadderParts parts) : WaveLadderView(parts);

public abstract class WaveLadderView : LadderView, IWaveLadderView
{
    [SetsRequiredMembers]
    protected WaveLadderView(LadderParts parts)
        : base(parts) => levelsTotal = int.MaxValue; // the strongest come again and again

    public void DisableAttackTeam() => attackTeam.DisableTouches();
}

internal sealed class SurvivalLadderTemplate() : LadderTemplate<SurvivalLadderView>("arena/ID_WAVE", places: 3)
{
    /// <summary>
    /// Must stay equal to the path that LadderViewLoadingOperation puts together from the mode's
    /// name.
    /// </summary>
    public override string path => "Metagame/UI/Widgets/SurvivalLadderWidget";

    protected override SurvivalLadderView Create(LadderParts parts, Transform corner) => new(parts);
}

internal sealed class OneVsOneLadderTemplate() : LadderTemplate<OneVsOneLadderView>("arena/ID_MATCH", places: 1)
{
    public override string path => "Metagame/UI/Widgets/OneVsOneLadderWidget";

    protected override OneVsOneLadderView Create(LadderParts parts, Transform corner) => new(parts);
}

public sealed class WaveLadderViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IWaveLadderView>(location, servicesProvider, GameData.CityBuilder),
        IPrepareForBattleViewLoader<IWaveLadderView>
{
    /// <summary>
    /// A view of another type is passed over without an error and stays unconnected.
    /// </summary>
    protected override void Prepare(IWaveLadderView view) => (view as PrepareForBattleView)?.ConnectCompany(servicesProvider);
}
