/*
 * Ties a token to the ground cell it lies on. Init gives it properties, a match and a fresh id,
 * after which SetPos can lay it on the ground. CloneFrom fills it for a copied match instead,
 * keeping the id.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Common.Pools;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Tokens;

/// <summary>A token that lies on a cell until a unit comes and takes it.</summary>
public sealed class Token : PoolItem
{
    public Match match = null!;
    public GroundCell? cell;
    public int id;
    public string tokenId = "";
    public IntVector2 pos;
    public TokenProperties tokenProperties = null!;

    public Token Init(TokenProperties tokenProperties, Match match)
    {
        (this.tokenProperties, this.match, tokenId, cell) = (tokenProperties, match, tokenProperties.id, null);
        id = match.ids.nextToken++;
        return this;
    }

    public void SetPos(IntVector2 pos)
    {
        // The old cell lets go first, so that two cells never hold the token through this method.
        // Off the ground, the token keeps the position but has no cell, and nothing is recorded.
        cell?.SetToken(null);
        this.pos = pos;
        cell = match.ground.GetCell(pos);
        cell?.SetToken(this);
        if (cell is not null)
            match.recorder?.TokenLaid(this);
    }

    public Token CloneFrom(Token from, Match ownerMatch, GroundCell ownerCell)
    {
        match = ownerMatch;
        cell = ownerCell;
        id = from.id;
        tokenId = from.tokenId;
        pos = from.pos;
        tokenProperties = from.tokenProperties;
        return this;
    }

    public override void Release()
    {
        match = null!;
        cell = null;
        base.Release();
    }

    public void IngameLoad(TokenSave tokenSave)
    {
        // Replaces the id that Init drew.
        id = tokenSave.id;
        SetPos(tokenSave.pos);
    }
}
