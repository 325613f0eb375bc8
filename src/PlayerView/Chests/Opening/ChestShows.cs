using Viruzurive.Engine.Clips;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>The animations of all chests. Each chest opens in its own way, so that players recognise it without reading.</summary>
internal static class ChestShows
{
    /// <summary>The wooden chest can't stand still, peeks out, and bursts.</summary>
    public static void Wood(ChestShow show)
    {
        show.Land(.2f);
        show.Hop(.38f, .6f, 46, -26, 9);
        show.Hop(.6f, .86f, 66, 0, -11);
        show.LatchTilt.To(.38f, .6f, -24).To(.6f, .86f, 20);
        show.LatchPlace.Hop(.92f, 1.5f, 210, 190, -120);
        show.LatchTilt.To(.92f, 1.5f, -520);
        show.LatchSeen.To(1.36f, 1.5f, 0);
        show.LidPlace.Hop(.9f, .99f, 16, 0, ChestPieces.LidHeight);
        show.Burst(1, "wood");
    }

    /// <summary>The iron chest's padlock holds once more, and then falls.</summary>
    public static void Iron(ChestShow show)
    {
        show.Land(.17f, 520);
        show.Tilt.Shake(.36f, .62f, 5, 7);
        show.LatchTilt.Shake(.36f, .7f, 34, 8);
        show.Throw(.42f, "steam");
        show.Hop(.62f, .84f, 34);
        show.LatchTilt.To(.84f, .92f, 16).To(.92f, 1.34f, 150);
        show.LatchPlace.Hop(.86f, 1.34f, 50, 74, -420);
        show.LatchSeen.To(1.2f, 1.34f, 0);
        show.Throw(.94f, "steam");
        show.Size.To(.92f, 1.03f, 1.1f, .84f);
        show.Burst(1.04f, "iron", .09f);
    }

    /// <summary>The silver chest floats down, turns its moon, and opens without a noise.</summary>
    public static void Silver(ChestShow show)
    {
        show.Place.Cut(0, 0, 240).To(0, .5f, 0, 34).To(.5f, .8f, 0, 48).To(.8f, 1, 0, 40).To(1.25f, 1.7f, 0, 0);
        show.Size.Cut(0, .8f, .8f).To(0, .4f, 1, 1);
        show.Tilt.Cut(0, -7).To(0, .4f, 4).To(.4f, .75f, 0);
        show.Throw(.3f, "glints");
        show.Throw(.6f, "glints");
        show.LatchTilt.To(.42f, .95f, -360);
        show.LatchPlace.To(1, 1.3f, 0, 190);
        show.LatchSeen.To(1.05f, 1.3f, 0);
        show.Burst(1, "silver", .26f);
    }

    /// <summary>The golden chest leaps three times, each time higher, throws a crown, and ends in a fountain of coins.</summary>
    public static void Gold(ChestShow show)
    {
        show.Land(.18f);
        show.Hop(.32f, .5f, 36, 0, 5);
        show.Hop(.5f, .73f, 70, 0, -7);
        show.Hop(.73f, 1.02f, 128, 0, 4);
        show.Throw(.34f, "glints");
        show.LatchPlace.Hop(1.02f, 1.8f, 330, 0, -330);
        show.LatchTilt.To(1.02f, 1.8f, 720);
        show.LatchSeen.To(1.5f, 1.72f, 0);
        show.Burst(1.06f, "gold");
    }

    /// <summary>The mystic chest looks about, holds its breath and turns into another chest.</summary>
    public static Clip Change(string state)
    {
        const float Puff = 1.02f;
        Motion place = new(default),
            size = new(Vector2.One),
            tilt = new(default),
            lid = new(new(0, ChestPieces.LidHeight));
        place.Cut(0, 0, -60).Hop(0, .3f, 90).Hop(.46f, .62f, 22);
        size.Cut(0, .4f, .4f).To(0, .2f, 1.1f, 1.12f).To(.2f, .34f, 1, 1).To(.66f, .98f, 1.2f, 1.2f).To(.98f, Puff + .06f, .2f, .2f);
        tilt.To(.3f, .42f, -9).To(.42f, .6f, 9).To(.6f, .68f, 0).Shake(.68f, Puff, 9, 11);
        lid.Hop(.34f, .46f, 16, 0, ChestPieces.LidHeight).Hop(.5f, .62f, 22, 0, ChestPieces.LidHeight);
        Clip clip = new(state, Puff + .16f);
        for (int i = 1; i <= ChestOpenings.MostPlaces; i++)
            clip.Show($"Thing {i}", (0, false));
        return clip.Call(0, ChestStage.Dress, "mystic")
            .Call(Puff, ChestStage.Throw, "change")
            .Move("Chest/Body", place.Keys)
            .Grow("Chest/Body", size.Keys)
            .Turn("Chest/Body", tilt.Numbers)
            .Move("Chest/Body/Lid", lid.Keys)
            .Grow("Chest/Body/Lid", (0, Vector2.One))
            .Turn("Chest/Body/Lid", (0, 0))
            .Move("Chest/Body/Lock/Latch", (0, default))
            .Turn("Chest/Body/Lock/Latch", (0, 0))
            .Fade("Chest/Body/Lock/Latch", (0, 1))
            .Grow("Chest/Body/Open", (0, new(1, 0)))
            .Fade("Chest", (0, 0), (.08f, 1), (Puff + .02f, 1), (Puff + .08f, 0))
            .Fade("Flash", (0, 0), (Puff - .05f, 0), (Puff, .85f), (Puff + .16f, .1f))
            .Grow("Flash", (0, new(1)), (Puff - .05f, new(1)), (Puff + .16f, new(3)))
            .Fade("Glow", (0, 0), (.6f, .2f), (Puff, .6f))
            .Fade("Ring", (0, 0))
            .Fade("Rays", (0, 0))
            .Fade("Hint", (0, 0));
    }
}
