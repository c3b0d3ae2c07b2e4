namespace Brenk;

/// <summary>A component that has its turn whenever its entity is updated.</summary>
public interface IComUpdate
{
    void Update(AttributeBase data, int now, IBattleData datas);
}
