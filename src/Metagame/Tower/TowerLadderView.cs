/*
 * Builds the ladder window and adds a records button with a marker to it. The template creates the
 * view and wires the button, whose click the view passes on as OnShowTopPlayers. The loader then
 * completes the window with the number of floors from the config and connects its records and
 * company parts.
 */
using System.Diagnostics.CodeAnalysis;
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup.Preparation;

namespace Viruzurive.Metagame.Tower;

public interface ITowerLadderView : IPrepareForBattleView
{
    void SetLevelNo(int number);
    void SetRewardsInfo(IRewardInfo info);
}

public interface ITowerLadderViewLoader : IPrepareForBattleViewLoader<ITowerLadderView>;

/// <summary>
/// The attribute tells the compiler that this constructor sets the required members, so Create can
/// call it without an object initializer.
/// </summary>
[method: SetsRequiredMembers]
public sealed class TowerLadderView(LadderParts parts, SceneObject recordsMarker) : LadderView(parts), ITowerLadderView, ITowerRecordsView
{
    public event Action? OnShowTopPlayers;

    public void RecordsButtonClicked() => OnShowTopPlayers?.Invoke();

    public void ShowRecordsMarker(bool show) => recordsMarker.active = show;
}

// A climb pays once, at its end, and only for its highest floor.
internal sealed class TowerLadderTemplate()
    : LadderTemplate<TowerLadderView>("default/ID_TOWER_FLOOR", places: 3, "default/ID_TOWER_REWARD")
{
    public override string path => "Metagame/UI/Widgets/TowerLadderWidget";

    protected override TowerLadderView Create(LadderParts parts, Transform corner)
    {
        Button records = corner.AddIconButton("button/round", "cup", name: "Records");
        Label marker = records.transform.AddBadge("Marker", quiet: true);
        marker.text = "!";
        corner.sceneObject.Get<Row>().gap = 14; // the records have a badge
        // The view gets the marker's parent, not the label, so ShowRecordsMarker switches the
        // whole badge and not just its "!".
        TowerLadderView view = new(parts, marker.transform.parent!.sceneObject);
        records.clicked = view.RecordsButtonClicked;
        return view;
    }
}

public sealed class TowerLadderViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ITowerLadderView>(location, servicesProvider, GameData.CityBuilder),
        ITowerLadderViewLoader
{
    protected override void Prepare(ITowerLadderView view)
    {
        // Another implementation of the interface has none of the members used below, so it is
        // left as it came.
        if (view is not TowerLadderView window)
            return;
        window.levelsTotal = servicesProvider.Require<IConfigsRepository>().GetConfig<ITowerConfig>("")!.levelsTotal;
        window.ConnectRecords(servicesProvider);
        window.ConnectCompany(servicesProvider);
    }
}
