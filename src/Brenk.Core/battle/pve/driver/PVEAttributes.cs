namespace Brenk;

public sealed class PVEAttributes<T> : CommonAttributes<T>, IAttribues where T : AttributeEntity
{
    public void Execute(BattleDatas datas) => throw new NotImplementedException();
    public void Render(BattleDatas datas) => throw new NotImplementedException();
}
