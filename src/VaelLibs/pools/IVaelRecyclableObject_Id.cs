/// <summary>For scripts: an object that a pool keeps by the number of its kind.</summary>
public interface IVaelRecyclableObject_Id
{
    int GetTypeId();
}
