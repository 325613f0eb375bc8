using Viruzurive.Art.Fields;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.BattleView.Pictures;

/// <summary>
/// All pictures of one battle by their names: "thing/boulder", "token/fire", "cell/ours", "effect/flame", "ridge/0", "ground". Each sheet
/// is drawn when something of it is first asked for, and all go with the battle. They count 100 units of the world as 1 of the object that
/// shows them.
/// </summary>
public sealed class BattlePictures(Machine machine, PictureBaker baker) : IReleasable
{
    private const string StandIn = "missing";

    private readonly HashSet<string> missed = new(StringComparer.Ordinal);
    private PictureShelf? shelf;

    /// <summary>The plain colours of the sky behind the distance and of the ground below it, and the colour of the sunlight.</summary>
    public Vector4 sky { get; private set; }
    public Vector4 depth { get; private set; }
    public Vector4 sun { get; private set; }

    /// <summary>The pictures of the fighters. They have a sheet of their own.</summary>
    public BattleFigures figures { get; } = new(machine, baker);

    /// <param name="land">One of the landscapes that can be drawn.</param>
    /// <param name="landmark">What stands far behind the field; none for what is seen from everywhere in the land.</param>
    public void Open(string land, FieldMap map, string? landmark = null)
    {
        if (!FieldPictures.Lands.Contains(land))
        {
            Log.Error($"BattlePictures.Open ~ there is no such landscape [{land}]");
            land = FieldPictures.Lands[0];
        }
        (sky, depth, sun) = FieldPictures.Beyond(land);
        shelf?.Release();
        shelf = new(machine.world, machine.batch.textures, baker, BattleSheets.Of(land, map, landmark));
        shelf.Prepare(BattleSheets.Graves); // they are needed in some minutes, and then at once
    }

    public Sprite? Find(string name) => shelf?.Load($"{BattleSheets.FolderOf(name)}/{name}");

    /// <summary>The picture of that name. A missing one is logged once, and a striking stand-in is shown in its place.</summary>
    public Sprite Get(string name)
    {
        if (Find(name) is { } found)
            return found;
        if (missed.Add(name))
            Log.Error($"BattlePictures.Get ~ there is no such picture [{name}]");
        return Find(StandIn) ?? throw new InvalidOperationException("No battlefield has been opened yet.");
    }

    public void Release()
    {
        shelf?.Release();
        shelf = null;
        figures.Release();
    }
}
