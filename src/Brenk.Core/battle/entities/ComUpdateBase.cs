/*
 * Joins ICom and IComUpdate, so that BattleEntity.AddComp enlists subclasses for a turn.
 */
namespace Brenk;

public abstract class ComUpdateBase : ICom, IComUpdate
{
    public abstract void Update(AttributeBase data, int now, IBattleData datas);
}
