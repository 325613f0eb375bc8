/*
 * Ties a province's view to the grid it belongs to. Created climbs from the parent upwards until
 * an object yields the grid. SetBelongToUser then passes ownership on to it, and ShowEnemyArmyIcon
 * asks it for the army's figures before the icon appears. With no grid found, ownership is just
 * kept here.
 */
using System.Globalization;
using Viruzurive.Metagame.Warmode.Map.Grid;

namespace Viruzurive.Metagame.Warmode.Map.Provinces;

/// <summary>Tells the grid who owns the province. The province's id is the end of its object's name.</summary>
public sealed class BezierProvinceView : ProvinceView
{
    private BezierProvincesGrid? bpg;
    private bool userProvinceView;
    private int id = -1;

    public override bool belongsToUser => userProvinceView;

    public override void SetBelongToUser(bool belong)
    {
        // Read at the first call and then kept: a name that ends in "_12" gives 12, and an ending
        // that is no number throws.
        if (id < 0)
            id = int.Parse(sceneObject.name.AsSpan(sceneObject.name.LastIndexOf('_') + 1), CultureInfo.InvariantCulture);
        userProvinceView = belong;
        bpg?.SetProvinceBelongToUser(id, belong);
    }

    public override void ShowEnemyArmyIcon(bool animate, Action? animationFinishedCallback)
    {
        if (bpg?.armyOnMap?.Invoke() is { } figures)
            enemyArmyIcon.Fill(figures);
        base.ShowEnemyArmyIcon(animate, animationFinishedCallback);
    }

    protected override void Created()
    {
        base.Created();
        for (Transform? at = transform.parent; at is not null && bpg is null; at = at.parent)
            bpg = at.sceneObject.Find<BezierProvincesGrid>();
    }
}
